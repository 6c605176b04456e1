import { Navigator } from '@/core_kit/pages/Navigator';

export interface MoldTrialHomeArgs {
  isScan?: '0' | '1';
  mouldId?: string | null;
  mouldName?: string | null;
}
export const goMoldTrialHomePage = (args: MoldTrialHomeArgs = {}) => Navigator.push('/MoldTrialHomePage', args);
