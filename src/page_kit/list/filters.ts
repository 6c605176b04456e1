import { toDay } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import type { PullDownColumn } from '@/ui_kit/PullDownMenu/PullDownMenu';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';
import { ChosenOptions } from './ChosenOptions';

export type Query = Record<string, string | null | undefined>;

/** A choice above a list. */
export interface Filter {
  /** What it adds to the question. */
  readonly query: Query;
  /** How the user sees it; `changed` is told when he has chosen anew. */
  column(changed: () => void): PullDownColumn;
}
/**
 * One of several options; the first until the user has chosen. They are asked for whenever they are needed: they may come late, depend on
 * another filter, or be a single one that nobody can change. With a `saveKey` the phone remembers the choice.
 */
export class OneOf implements Filter {
  chosen?: DropDownOption;

  constructor(
    private readonly key: string,
    private readonly options: () => DropDownOption[],
    private readonly saveKey?: string,
  ) {
    if (saveKey) this.chosen = ChosenOptions.get(saveKey)[0];
  }

  get value() {
    return this.chosen ?? this.options()[0];
  }
  get query() {
    return { [this.key]: this.value?.titleId };
  }
  column(changed: () => void) {
    return {
      title: this.value?.title,
      chosenId: this.value?.titleId,
      options: this.options(),
      onChange: (option: DropDownOption) => {
        this.chosen = option;
        if (this.saveKey) ChosenOptions.set(this.saveKey, [option]);
        changed();
      },
    };
  }
}

/** Any number of options, all of them unless the user has chosen; their ids go out with commas between. */
export class SomeOf implements Filter {
  chosen: DropDownOption[];

  constructor(
    private readonly key: string,
    private readonly allTitle: string,
    private readonly options: () => DropDownOption[],
    private readonly saveKey?: string,
  ) {
    this.chosen = saveKey ? ChosenOptions.get(saveKey) : [];
  }

  get query() {
    return { [this.key]: this.chosen.map(({ titleId }) => titleId).join() || null };
  }
  column(changed: () => void) {
    return {
      title: this.chosen.map(({ title }) => title).join() || this.allTitle,
      chosenIds: this.chosen.map(({ titleId }) => titleId),
      allTitle: this.allTitle,
      options: this.options(),
      onChoose: (options: DropDownOption[]) => {
        this.chosen = options;
        if (this.saveKey) ChosenOptions.set(this.saveKey, options);
        changed();
      },
    };
  }
}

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
  column(changed: () => void) {
    return {
      title: this.start ? this.days.join(' ~ ') : S.loaded.time_range,
      onOpen: async () => {
        const { start = new Date(), end = new Date() } = this;
        const range = await DvBottomSheetManager.showDateRangePicker({ start, end });
        if (!range) return;
        Object.assign(this, range);
        changed();
      },
    };
  }
}

/** A text to search for, which the server finds. */
export class Search {
  text = '';

  constructor(
    private readonly key: string,
    readonly hint?: string,
  ) {}

  get query(): Query {
    return { [this.key]: this.text || null };
  }
}
