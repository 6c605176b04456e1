/*
 * Opens the mould maintenance page, with its flags as the strings '0' and '1', not booleans.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export interface MoldMaintainHomeArgs {
  fromHome: '0' | '1';
  isScan: '0' | '1';
  mouldId?: string | null;
  mouldName?: string | null;
}
/**
 * Called with nothing, it sends isScan '0'; fromHome comes after the spread, so it is '0' for
 * every caller.
 */
export const goMoldMaintainHomePage = ({ isScan = '0', ...mould }: Partial<Omit<MoldMaintainHomeArgs, 'fromHome'>> = {}) =>
  Navigator.push('/MoldMaintainHome', { ...mould, isScan, fromHome: '0' } satisfies MoldMaintainHomeArgs);
