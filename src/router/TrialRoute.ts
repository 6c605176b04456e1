import { Navigator } from '@/core_kit/pages/Navigator';
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import type { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import type { TrialFlow, TrialState } from '@/entity/trial/trialStates';

export interface MoldTrialHomeArgs {
  isScan?: '0' | '1';
  mouldId?: string | null;
  mouldName?: string | null;
}
export const goMoldTrialHomePage = (args: MoldTrialHomeArgs = {}) => Navigator.push('/MoldTrialHomePage', args);

/** The state of a trial is that of the list from which it is opened. */
export interface TrialFormArgs {
  recordId?: string | null;
  type?: TrialState;
  moldTestMode: TrialFlow;
}
/** Asks for a trial, or changes one. */
export const goMoldTrialManagePage = (args: TrialFormArgs) => Navigator.push('/MoldTrialManagePage', args);
/** One of the repairs of moulds that have ended. */
export const goFixEndRecordPage = () => Navigator.push('/FixEndRecordPage') as Promise<FixListEntity | undefined>;
export const goTrailScheduleActionPage = (recordId: string | null) => Navigator.push('/TrailScheduleActionPage', { recordId });

export interface MoldTrialDetailArgs extends TrialFormArgs {
  recordId: string | null;
  /** The repair of the mould that it follows, … */
  fixId?: string | null;
  /** … which was entered in one step if this is "0". */
  processType?: string | null;
}
export const goMoldTrialDetailTabPage = (args: MoldTrialDetailArgs) => Navigator.push('/MoldTrialDetailTabPage', args);

export interface TrialConclusionArgs {
  recordId: string | null;
  type: TrialState;
  model?: MoldTrialEntity;
}
export const goMoldConclusionWritePage = (args: TrialConclusionArgs) => Navigator.push('/MoldConclusionWritePage', args);
