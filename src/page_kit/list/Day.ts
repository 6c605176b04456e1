import { toDay } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { Filter } from './Filter';

const lengths = { year: 4, month: 7, day: 10 };
type Unit = keyof typeof lengths;

/** One day, as 2024-03-05: today, or one before. Or a whole month or year. */
export class Day implements Filter {
  date = new Date();
  unit: Unit;
  private isChosen = false;

  constructor(
    private readonly key: string,
    /** Of several, the user can choose; it begins with the first. */
    private readonly units: Unit[] = ['day'],
  ) {
    this.unit = units[0]!;
  }

  get text() {
    return toDay(this.date).slice(0, lengths[this.unit]);
  }
  /** Asked for whenever the list begins anew: the page may stay open overnight. */
  get query() {
    if (!this.isChosen) this.date = new Date();
    return { [this.key]: this.text };
  }

  column(changed: () => void) {
    const names = { year: S.loaded.by_year, month: S.loaded.by_month, day: S.loaded.by_day };
    return {
      title: this.text,
      onOpen: async () => {
        let { unit } = this;
        const date = await DvBottomSheetManager.showDatePicker({
          value: this.date,
          maxDateTime: new Date(),
          unit,
          units: this.units.length > 1 ? this.units.map((one) => ({ unit: one, name: names[one] })) : undefined,
          onUnit: (chosen) => (unit = chosen as Unit),
        });
        if (!date) return;
        Object.assign(this, { date, unit, isChosen: true });
        changed();
      },
    };
  }
}
