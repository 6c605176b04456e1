import { daysAgo, toMinute } from '@/core_kit/dates';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { Filter } from './Filter';
import style from './Moments.module.css';

/** From one moment to another, as 2024-03-05 08:30; the end is not later than now. Each end is a filter, and so a column of its own. */
export class Moments {
  readonly ends: Filter[] = [this.endOf('start'), this.endOf('end')];

  private start!: Date;
  private end!: Date;
  private isChosen = false;

  constructor(
    private readonly keys: { start: string; end: string },
    /** Until the user has chosen, the list holds what there is from so many days ago until now. */
    private readonly since: number,
  ) {
    this.proceed();
  }

  private proceed() {
    if (!this.isChosen) Object.assign(this, { start: daysAgo(this.since), end: new Date() });
  }

  private endOf(edited: 'start' | 'end'): Filter {
    const moment = () => toMinute(this[edited]);
    const query = () => {
      this.proceed();
      return { [this.keys[edited]]: moment() };
    };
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
          Object.assign(this, range, { isChosen: true });
          changed();
        },
      }),
    };
  }
}
