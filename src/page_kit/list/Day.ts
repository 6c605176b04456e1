import { toDay } from '@/core_kit/dates';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { Filter } from './Filter';

/** One day, as 2024-03-05: today, or one before. */
export class Day implements Filter {
  constructor(
    private readonly key: string,
    public date = new Date(),
  ) {}

  get text() {
    return toDay(this.date);
  }
  get query() {
    return { [this.key]: this.text };
  }

  column(changed: () => void) {
    return {
      title: this.text,
      onOpen: async () => {
        const date = await DvBottomSheetManager.showDatePicker({ value: this.date, maxDateTime: new Date() });
        if (!date) return;
        this.date = date;
        changed();
      },
    };
  }
}
