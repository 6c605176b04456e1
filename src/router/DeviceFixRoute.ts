import { Navigator } from '@/core_kit/pages/Navigator';

/** What is repaired: a machine or a mould. */
export type FixType = 'device' | 'mold';

export interface FixListArgs {
  fixType: FixType;
  fromHome: '0' | '1';
  fromScan: '0' | '1';
  objId?: string | null;
  objName?: string | null;
}
export const goFixListPage = (
  fixType: FixType,
  { fromScan = '0', ...object }: Partial<Pick<FixListArgs, 'fromScan' | 'objId' | 'objName'>> = {},
) => Navigator.push('/FixListPage', { ...object, fixType, fromScan, fromHome: '0' } satisfies FixListArgs);
