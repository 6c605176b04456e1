import { toMinute } from '@/core_kit/dates';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { Filter } from './Filter';
import style from './Moments.module.css';

/** From one moment to another, as 2024-03-05 08:30; the end is not later than now. Each end is a filter, and so a column of its own. */
export class Moments {
  readonly ends: Filter[] = [this.endOf('start'), this.endOf('end')];

  constructor(
    private readonly keys: { start: string; end: string },
    public start: Date,
    public end = new Date(),
  ) {}

  private endOf(edited: 'start' | 'end'): Filter {
    const moment = () => toMinute(this[edited]);
    const query = () => ({ [this.keys[edited]]: moment() });
    return {
      get query() {
        return query();
      },
      column: (changed) => ({
        title: moment(),
        head: <time class={style[edited]}>{moment()}</time>,
        onOpen: async () => {
          const { start, end } = this;
          const range = await DvBottomSheetManager.showDateTimeRangePicker({ start, end, edited, maxDateTime: new Date() });
          if (!range) return;
          Object.assign(this, range);
          changed();
        },
      }),
    };
  }
}
