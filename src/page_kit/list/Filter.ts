import type { PullDownColumn } from '@/ui_kit/PullDownMenu/PullDownMenu';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

export type Query = Record<string, string | null | undefined>;

/** A choice above a list. */
export interface Filter {
  /** What it adds to the question. */
  readonly query: Query;
  /** How the user sees it. `changed` is told when he has chosen anew, `draw` when only the column shall show something else. */
  column(changed: () => void, draw?: () => void): PullDownColumn;
  /** Once the options have come, drops what was chosen on an earlier visit and is gone by now. True when there was any. */
  dropGone?(): boolean;
}

/** What several kinds of filters can do. */
export interface FilterRules {
  /** What the column is called as long as there is nothing to choose. */
  title?: string;
  /** The phone remembers the choice under this name. */
  saveKey?: string;
  /** Nobody can change it now: the column is grey. */
  locked?: () => boolean;
  /** Why it can't be opened yet, if so: something else has to be chosen first. */
  refusal?: () => string | false;
  /** Choices that mean nothing any more after another one here. */
  clears?: () => { clear(): void }[];
}

/** The options are asked for whenever they are needed: they may come late, and depend on another filter. */
export interface Options {
  (): DropDownOption[];
  /** The server has not named all of them yet. */
  areComing?: () => boolean;
  /** For a tap that needs them now: settled once the server has answered, well or not. Null when they are here. */
  arrival?: () => Promise<unknown> | null;
}
