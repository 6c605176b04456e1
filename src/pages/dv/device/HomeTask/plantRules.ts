import type { SystemType } from '@/account/AccountUtils';

/** What the menu offers to do with the chosen tasks. */
type Operation = 'changeTask' | 'changeMaterial' | 'swap' | 'edit' | 'hangUp' | 'end' | 'reopen';

interface Rules {
  /** The ways to arrange the list, in the order in which they follow one another. */
  showTypes: string[];
  /** Several tasks can be chosen at once; all that are in production are, at first. */
  choosesMany: boolean;
  /** The menu's entries for tasks that wait (1), are in production (2) or produced (3). */
  menus: Record<1 | 2 | 3, Operation[]>;
}

/** What sets the plant types apart. */
export const plantRules: Record<SystemType, Rules> = {
  IMM: {
    showTypes: ['0', '1', '2'],
    choosesMany: true,
    menus: {
      1: ['changeTask', 'changeMaterial', 'swap', 'end'],
      2: ['swap', 'edit'],
      3: ['changeTask', 'changeMaterial', 'reopen'],
    },
  },
  CNC: {
    showTypes: ['1', '2'],
    choosesMany: false,
    menus: {
      1: ['changeTask', 'changeMaterial', 'swap', 'edit', 'end'],
      2: ['swap', 'hangUp', 'edit', 'end'],
      3: ['changeTask', 'changeMaterial'],
    },
  },
  ASSEMBLY: {
    showTypes: ['1', '2', '3'],
    choosesMany: false,
    menus: {
      1: ['changeTask', 'changeMaterial', 'edit', 'end'],
      2: ['hangUp', 'edit', 'end'],
      3: ['changeTask', 'changeMaterial'],
    },
  },
};
