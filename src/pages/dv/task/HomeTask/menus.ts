import type { SystemType } from '@/account/AccountUtils';

/** What the menu offers to do with the chosen tasks. */
export type Operation = 'changeTask' | 'changeMaterial' | 'swap' | 'edit' | 'hangUp' | 'end' | 'reopen';

/** The menu's entries for tasks that wait (1), are in production (2) or produced (3). */
export const menus: Record<SystemType, Record<1 | 2 | 3, Operation[]>> = {
  IMM: {
    1: ['changeTask', 'changeMaterial', 'swap', 'end'],
    2: ['swap', 'edit'],
    3: ['changeTask', 'changeMaterial', 'reopen'],
  },
  CNC: {
    1: ['changeTask', 'changeMaterial', 'swap', 'edit', 'end'],
    2: ['swap', 'hangUp', 'edit', 'end'],
    3: ['changeTask', 'changeMaterial'],
  },
  ASSEMBLY: {
    1: ['changeTask', 'changeMaterial', 'edit', 'end'],
    2: ['hangUp', 'edit', 'end'],
    3: ['changeTask', 'changeMaterial'],
  },
};
