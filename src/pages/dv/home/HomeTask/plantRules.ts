import type { SystemType } from '@/account/AccountUtils';

interface Rules {
  /** The ways to arrange the list, in the order in which they follow one another. */
  showTypes: string[];
  /** Several tasks can be chosen at once; all that are in production are, at first. */
  choosesMany: boolean;
}

/** What sets the plant types apart. */
export const plantRules: Record<SystemType, Rules> = {
  IMM: { showTypes: ['0', '1', '2'], choosesMany: true },
  CNC: { showTypes: ['1', '2'], choosesMany: false },
  ASSEMBLY: { showTypes: ['1', '2', '3'], choosesMany: false },
};
