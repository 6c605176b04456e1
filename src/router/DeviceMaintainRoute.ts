import { Navigator } from '@/core_kit/pages/Navigator';

export interface MacMaintainHomeArgs {
  fromHome: '0' | '1';
  isScan: '0' | '1';
  /** The plant type that the scanned code names. */
  scanSystemType?: string | null;
  macId?: string | null;
  macName?: string | null;
}
export const goMacMaintainHomePage = ({ isScan = '0', ...machine }: Partial<Omit<MacMaintainHomeArgs, 'fromHome'>> = {}) =>
  Navigator.push('/MacMaintainHome', { ...machine, isScan, fromHome: '0' } satisfies MacMaintainHomeArgs);
