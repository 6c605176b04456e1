import { useState } from 'preact/hooks';
import { toDay } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { DateRangeOptions } from '@/ui_kit/DvDatePicker/DvDateRangePickerBottomSheet';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import type { Filter, Options, Query } from './Filter';
import style from './Days.module.css';

interface ShiftsProps {
  shifts: DropDownOption[];
  value: number;
  onChange: (value: number) => void;
}

/** The sheet around it is not drawn anew by the page. */
function Shifts({ shifts, value, onChange }: ShiftsProps) {
  const [chosen, setChosen] = useState(value);
  const choose = (place: number) => {
    setChosen(place);
    onChange(place);
  };
  return (
    <section class={style.shifts}>
      <h3 class={style.caption}>{S.loaded.shift_label}</h3>
      <DvSelectTag tags={shifts.map(({ title }) => title ?? '')} value={chosen} onChange={choose} />
    </section>
  );
}

interface DaysOptions {
  /** In place of the usual ones. The first is chosen from the start; the last stands for the user's own days. */
  tags?: string[];
  /** Where the list can be about one of them; the first stands for all. */
  shifts?: Options;
  /** The user's own days begin as these: from here until today. */
  start?: Date;
  /** What else he is asked with for his own days. */
  sheet?: () => DateRangeOptions;
}

/**
 * The days that a list is about: this shift, the last one, a day, seven days, or the user's own, of one shift if he likes. None is
 * chosen at first. They are tags above the list, or a column of its menu.
 */
export class Days implements Filter {
  /** The place of the chosen tag, which is also the server's name of it. */
  chosen?: number;
  start?: Date;
  end?: Date;
  private shift = 0;

  constructor(private readonly options: DaysOptions = {}) {
    this.chosen = options.tags && 0;
    this.start = options.start;
    this.end = options.start && new Date();
  }

  /** The last tag is chosen: the user says from which day until which. */
  get isOwn() {
    return this.chosen === this.tags.length - 1;
  }
  get query(): Query {
    const timeType = this.chosen?.toString();
    if (!this.isOwn) return { timeType };
    const { shifts } = this.options;
    return {
      timeType,
      startTime: this.start && toDay(this.start),
      endTime: this.end && toDay(this.end),
      ...(shifts && { shift: shifts()[this.shift]?.titleId ?? '' }),
    };
  }
  get tags() {
    const { current_shift_label, pre_shift_label, one_day_label, seven_day_label, custom } = S.loaded;
    return this.options.tags ?? [current_shift_label, pre_shift_label, one_day_label, seven_day_label, custom];
  }

  /** The user wants days of his own, and has not said which. */
  get areMissing() {
    return this.isOwn && !this.start;
  }

  column(changed: () => void, draw?: () => void) {
    const options = this.tags.map((title, tag) => ({ title, titleId: String(tag) }));
    const chosenId = this.chosen?.toString();
    return {
      title: options.find(({ titleId }) => titleId === chosenId)?.title ?? S.loaded.time_label,
      chosenId,
      options,
      onChange: async ({ titleId }: DropDownOption) => {
        const choosing = this.choose(Number(titleId));
        draw?.();
        if (await choosing) changed();
      },
    };
  }

  /** Asks for the days where they are the user's own. False when he has left the question: those that he chose before then count. */
  async choose(tag: number) {
    const isOwn = tag === this.tags.length - 1;
    // Where one tag always counts, it does so until the user has said his own days.
    if (!isOwn || !this.options.tags) this.chosen = tag;
    if (!isOwn) return true;
    const { start = new Date(), end = start } = this;
    const { shifts: shiftsOf, sheet } = this.options;
    const shifts = shiftsOf?.() ?? [];
    let { shift } = this;
    const top = shifts.length > 0 && <Shifts shifts={shifts} value={shift} onChange={(place) => (shift = place)} />;
    const range = await DvBottomSheetManager.showDateRangePicker({ start, end, top, ...sheet?.() });
    if (range) Object.assign(this, range, { shift, chosen: tag });
    if (this.areMissing) DvToast.showNormal(S.loaded.please_choose_start_and_endTime);
    return Boolean(range);
  }
}
