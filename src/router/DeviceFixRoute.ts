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

export interface FixFormArgs {
  /** "0": the plant repairs without a process. */
  processType: string | null;
  sysType?: string;
  recordId?: string | null;
  objId?: string | null;
  objName?: string | null;
  memo?: string | null;
}
/** Reports a machine's repair, which needs no further step. */
export const goFixMacSimplePage = (args: FixFormArgs, readOnly = false) =>
  Navigator.push('/FixMacSimplePage', { ...args, readOnly });
/** Asks for a machine's repair. */
export const goFixMacComplexAddPage = (args: FixFormArgs) => Navigator.push('/FixMacComplexAddPage', args);

export interface FixDetailArgs {
  fixRecordId: string | null;
  processType: string | null;
  couldCancel: string | null;
  isCancel: string | null;
}
export const goFixDetailPage = (fixType: FixType, args: FixDetailArgs) =>
  Navigator.push(fixType === 'device' ? '/FixMacComplexDetailPage' : '/FixMoldComplexDetailPage', { ...args, readOnly: false });
export const goSparePartsRecordPage = () => Navigator.push('/SparePartsRecordPage');

export interface FixEditArgs {
  recordId: string | null;
  processType: string | null;
}
/** What the repairer writes down, and the end of the repair. */
export const goFixEditPage = (fixType: FixType, args: FixEditArgs) =>
  Navigator.push(fixType === 'device' ? '/FixMacComplexEditPage' : '/FixMoldComplexEditPage', args);
