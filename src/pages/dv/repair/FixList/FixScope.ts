import type { Target } from '@/entity/Target';
import type { Filter } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import type { Choice } from '@/ui_kit/DvForm/DvFormEntity';

/** What the lists are about: repairs of machines or of moulds, and of which. */
export interface FixScope {
  target: Target;
  /** The columns of the menu that choose it. */
  readonly columns: Filter[];
  /** By the server's code. */
  readonly workshop: string;
  /** The only machine or mould whose repairs show; without an id, those of all do. */
  readonly object: Choice;
  /** The page is about a single one: without its id there is nothing to show. */
  readonly isForOne: boolean;
  /** Reads what has to be known before the lists. False when nobody can say what they are about. */
  read?(): Promise<boolean>;
}

export const titleOf = (target: Target) => (target === 'device' ? S.loaded.fix_device : S.loaded.fix_mold);
