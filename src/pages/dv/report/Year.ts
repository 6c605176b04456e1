/*
 * Holds the year that a report is asked for. The years come from the server and become drop-down
 * items, which `column` offers under a heading. Choosing one stores it before `changed` is called,
 * so that a request made from there already finds the new year in `query`.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import { OeeApi } from '@/network/api/OeeApi';
import { convert } from '@/network/convert';
import type { Filter, Options } from '@/page_kit/list/Filter';
import { optionsOf } from '@/page_kit/list/optionsOf';

/** One of the years that have figures. */
export class Year implements Filter {
  /** None until the user has chosen: the server then takes the present one by itself. */
  chosen?: string;
  private readonly options: Options;

  constructor(page: DvPageController, inOrder = (years: string[]) => years) {
    const years = convert(OeeApi.getOEEReportYearRange(), ({ data, ...rest }) => ({
      ...rest,
      data: data && inOrder(data).map((year): DropDownItem => ({ title: year, titleId: year })),
    }));
    this.options = optionsOf(page, years);
  }

  /**
   * With nothing chosen this shows the device's own year, while `query` leaves the year undefined.
   */
  get text() {
    return this.chosen ?? String(new Date().getFullYear());
  }
  get query() {
    return { year: this.chosen };
  }

  column(changed: () => void) {
    return {
      title: this.text,
      chosenId: this.text,
      options: this.options(),
      areComing: this.options.areComing?.(),
      askAgain: this.options.arrival,
      onChange: ({ titleId }: DropDownItem) => {
        this.chosen = titleId!;
        changed();
      },
    };
  }
}
