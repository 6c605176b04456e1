import { Navigator } from '@/core_kit/pages/Navigator';

export interface MoldTrialHomeArgs {
  isScan?: '0' | '1';
  mouldId?: string | null;
  mouldName?: string | null;
}
export const goMoldTrialHomePage = (args: MoldTrialHomeArgs = {}) => Navigator.push('/MoldTrialHomePage', args);

export interface MoldTrialDetailArgs {
  /** The state of the trial, as its list has it; 5 has ended. */
  type: number;
  recordId: string | null;
  /** The repair of the mould that it follows. */
  fixId?: string | null;
  processType?: string | null;
  /** How the plant tries its moulds out, "1" or else. */
  moldTestMode: string;
}
export const goMoldTrialDetailTabPage = (args: MoldTrialDetailArgs) => Navigator.push('/MoldTrialDetailTabPage', args);
