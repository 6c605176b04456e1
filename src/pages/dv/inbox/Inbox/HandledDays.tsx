import { daysAgo, toDay } from '@/core_kit/dates';
import type { Filter } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DateRange } from '@/ui_kit/DvDatePicker/DvDateRangePicker';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';

/** The last of the tags: the user says from which day until which. */
const own = 3;

/** The days on which something was last done with an item; any at first. */
export class HandledDays implements Filter {
  private chosen?: number;
  /** Reckoned when it is asked for: the page may stay open overnight. */
  private range: () => Partial<DateRange> = () => ({});

  constructor(
    private readonly options: {
      /** How many days before today "1 day" begins. */
      oneDay: number;
      /** The user's own days begin as the last thirty whatever was chosen before, and count once he has confirmed some. */
      ownBeginAnew?: boolean;
    },
  ) {}

  get query() {
    const { start, end } = this.range();
    const [startTime, endTime] = [start, end].map((date) => (date ? toDay(date) : ''));
    return { startTime, endTime };
  }

  column(changed: () => void, draw?: () => void) {
    const { time_label, not_filter, one_day_label, seven_day_label, custom } = S.loaded;
    const tags = [not_filter, one_day_label, seven_day_label, custom];
    return {
      title: this.chosen === undefined ? time_label : tags[this.chosen],
      panel: (close: () => void) => {
        const choose = (tag: number) => {
          close();
          this.chosen = tag;
          if (tag === own) void this.askDays(changed);
          else this.choose([undefined, this.options.oneDay, 6][tag], changed);
          draw?.();
        };
        return <DvSelectTag tags={tags} value={this.chosen} onChange={choose} />;
      },
    };
  }

  private choose(days: number | undefined, changed = () => {}) {
    this.range = () => (days === undefined ? {} : { start: daysAgo(days), end: new Date() });
    changed();
  }

  private async askDays(changed: () => void) {
    if (this.options.ownBeginAnew) this.choose(30);
    else changed();
    const { start = daysAgo(30), end = new Date() } = this.range();
    const range = await DvBottomSheetManager.showDateRangePicker({ start, end });
    if (!range) return;
    this.range = () => range;
    changed();
  }
}
