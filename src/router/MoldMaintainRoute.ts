import { Navigator } from '@/core_kit/pages/Navigator';

export interface MoldMaintainHomeArgs {
  fromHome: '0' | '1';
  isScan: '0' | '1';
  moldId?: string | null;
  moldName?: string | null;
}
export const goMoldMaintainHomePage = ({ isScan = '0', ...mold }: Partial<Omit<MoldMaintainHomeArgs, 'fromHome'>> = {}) =>
  Navigator.push('/MoldMaintainHome', { ...mold, isScan, fromHome: '0' } satisfies MoldMaintainHomeArgs);
