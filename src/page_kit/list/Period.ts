import { daysAgo, toDay } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DateRange } from '@/ui_kit/DvDatePicker/DvDateRangePicker';
import type { DateRangeOptions } from '@/ui_kit/DvDatePicker/DvDateRangePickerBottomSheet';
import type { Filter } from './Filter';

interface Options {
  /** What the column is called whatever has been chosen, which then stands below it; unless given, it says the days. */
  title?: string;
  /** What it says as long as there are no days. */
  hint?: string;
  /** Until the user has chosen, the question begins with the days from this one until today. */
  proposal?: Date;
  /** Until he has chosen, the list begins so many days before today; without this, he can take the days off again. */
  since?: number;
  /** What else the question is asked with. */
  sheet?: () => DateRangeOptions;
}

/** From one day to another, as 2024-03-05. */
export class Period implements Filter {
  start?: Date;
  end?: Date;
  private isChosen = false;

  constructor(
    private readonly keys: readonly [from: string, to: string],
    private readonly options: Options = {},
  ) {
    this.proceed();
  }

  /** The page may stay open overnight. */
  private proceed() {
    const { since } = this.options;
    if (since === undefined || this.isChosen) return;
    this.start = daysAgo(since);
    this.end = new Date();
  }

  private get days() {
    return [this.start, this.end].map((date) => date && toDay(date));
  }
  /** Asked for whenever the list begins anew. */
  get query() {
    this.proceed();
    const [from, to] = this.days;
    return { [this.keys[0]]: from, [this.keys[1]]: to };
  }

  choose(range: DateRange) {
    Object.assign(this, range, { isChosen: true });
  }
  clear() {
    this.start = undefined;
    this.end = undefined;
  }

  column(changed: () => void) {
    const { title, hint = S.loaded.time_range, proposal = new Date(), since, sheet } = this.options;
    const days = this.start && this.days.join(' ~ ');
    return {
      title: title ?? days ?? hint,
      detail: title && days,
      share: 1.2, // the days take more room than a word
      onOpen: async () => {
        const { start = proposal, end = new Date() } = this;
        const skipText = days && since === undefined ? S.loaded.reset : undefined;
        const range = await DvBottomSheetManager.showDateRangePicker({ start, end, skipText, ...sheet?.() });
        if (range) this.choose(range);
        else if (range === null) this.clear();
        if (range !== undefined) changed();
      },
    };
  }
}
