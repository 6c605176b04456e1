import { toDay } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { Filter } from './Filter';

/** From one day to another, as 2024-03-05. */
export class Period implements Filter {
  constructor(
    private readonly keys: readonly [from: string, to: string],
    public start?: Date,
    public end = start,
  ) {}

  private get days() {
    return [this.start, this.end].map((date) => date && toDay(date));
  }
  get query() {
    const [from, to] = this.days;
    return { [this.keys[0]]: from, [this.keys[1]]: to };
  }

  clear() {
    this.start = undefined;
    this.end = undefined;
  }

  column(changed: () => void) {
    return {
      title: this.start ? this.days.join(' ~ ') : S.loaded.time_range,
      onOpen: async () => {
        const { start = new Date(), end = start } = this;
        const range = await DvBottomSheetManager.showDateRangePicker({ start, end });
        if (!range) return;
        Object.assign(this, range);
        changed();
      },
    };
  }
}
