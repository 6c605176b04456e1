import type { FixCounts, FixStage } from '@/network/api/RepairApi';

/** A plant repairs without a process, or through one with four or with seven stages. */
export const Process = { none: '0', simple: '1', full: '2' } as const;
export type Process = (typeof Process)[keyof typeof Process];
const known: readonly string[] = Object.values(Process);
export const isProcess = (code: string | null): code is Process => code !== null && known.includes(code);

interface Stage {
  id: FixStage;
  title: 'fix_returned' | 'wait_check_label' | 'fix_wait_distribute' | 'fix_wait' | 'fixing' | 'pre_confirm' | 'fix_end';
  /** What the server calls the number of orders in it. */
  count?: keyof FixCounts;
}

const before: Stage[] = [
  { id: 'BackAssign', title: 'fix_returned', count: 'totalBack' },
  { id: 'PreCheck', title: 'wait_check_label', count: 'totalCheck' },
  { id: 'PreAssign', title: 'fix_wait_distribute', count: 'totalAllocation' },
];
const repair: Stage[] = [
  { id: 'Pre', title: 'fix_wait', count: 'totalWaitFix' },
  { id: 'Ing', title: 'fixing', count: 'totalFixIng' },
  { id: 'Check', title: 'pre_confirm', count: 'totalCheckFix' },
];
const end: Stage = { id: 'End', title: 'fix_end' };

/** The stages of an order; each has a list of its own. */
export const stagesOf: Record<Process, Stage[]> = {
  [Process.none]: [end],
  [Process.simple]: [...repair, end],
  [Process.full]: [...before, ...repair, end],
};
/** Where a new application is found. */
export const firstStage = (process: Process): FixStage => (process === Process.full ? 'PreCheck' : 'Pre');
