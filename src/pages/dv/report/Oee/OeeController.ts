/*
 * Holds the state of the yearly effectiveness page: the chosen way of reckoning, the chosen year
 * and the record of figures asked for with both. A change of either goes through restart, which
 * puts a new record in place of the old one and updates the page. Taps on an indicator or a stop
 * reason lead to the same detail route, told apart by isHalt.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { OeeIndicator, OeeYear } from '@/entity/report/OeeEntities';
import type { ApiRequest } from '@/network/Api';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { OeeApi } from '@/network/api/OeeApi';
import { StopApi } from '@/network/api/StopApi';
import { convert } from '@/network/convert';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goOeeReportDetailPage } from '@/router/ReportsRoute';
import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import { Year } from '../Year';

/**
 * Reshapes the reasons into drop-down items so that optionsOf can take them; an answer without
 * data keeps its empty data.
 */
const stopReasons = (): ApiRequest<DropDownItem[]> =>
  convert(StopApi.getAllTheReasonsForDowntime(), ({ data, ...rest }) => ({
    ...rest,
    data: data && data.map(({ stopReason, stopReasonId }) => ({ title: stopReason, titleId: stopReasonId })),
  }));

/** The overall equipment effectiveness of a year, with what it is made of, and why machines stood still. */
export class OeeController extends DvPageController {
  /** The ways in which it can be reckoned. */
  private readonly types = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.oeeTypes));
  /** The latest first. */
  readonly year = new Year(this, (years) => [...years].sort().reverse());
  readonly stopReasons = optionsOf(this, stopReasons());
  /** The one under whose name the figures stand: the first until the user has chosen. */
  private type?: DropDownItem;
  /** Another question is another record: its figures never stand under the wrong year. */
  figures = this.ask();

  get title() {
    return this.type?.title ?? 'OEE';
  }
  get hasTypes() {
    return this.types().length > 1;
  }

  async chooseType(title: Element) {
    // Each entry carries its own type object, so the choice gives back the very item from types()
    // and isChosen can compare by identity.
    const entries = this.types().map((type) => ({
      title: type.title ?? '',
      titleId: type.titleId ?? '',
      isChosen: type === this.type,
      type,
    }));
    const choice = await DvDropDownMenu.showFullWidthMenu(title, entries);
    // Closing the menu without a choice leaves type and figures as they are.
    if (!choice) return;
    this.type = choice.type;
    this.restart();
  }

  nameOf({ cId }: OeeIndicator) {
    const { device_system_efficiency, device_Performance_efficiency, time_start_rate, scrap_rate } = S.loaded;
    // cId serves as an index: '1' gives device_Performance_efficiency, while null becomes 3, falls
    // past the three names and gives scrap_rate.
    return [device_system_efficiency, device_Performance_efficiency, time_start_rate][Number(cId ?? 3)] ?? scrap_rate;
  }

  readonly openIndicator = (indicator: OeeIndicator) => this.open(this.nameOf(indicator), indicator.cId, false);
  readonly openStopReason = ({ title, titleId }: DropDownItem) => this.open(title, titleId, true);
  private open(name: string | null, dataType: string | null, isHalt: boolean) {
    // dataType holds the indicator's cId or, for a halt, the id of the stop reason.
    void goOeeReportDetailPage({ id: this.type?.titleId ?? null, name, isHalt, dataType });
  }

  readonly restart = () => {
    this.figures = this.ask();
    this.update();
  };
  private ask() {
    return new OneRecord<OeeYear>(this, () => ({
      send: async (options) => {
        // The question needs a type, so the options are waited for first. The first option then
        // fills in only if the user has chosen none.
        await this.types.arrival?.();
        this.type ??= this.types()[0];
        return OeeApi.countOEEReportData({ year: this.year.chosen, oeeType: this.type?.titleId ?? undefined }).send(options);
      },
    }));
  }
}
