import { Navigator } from '@/core_kit/pages/Navigator';
import type { FixEntryEntity } from '@/entity/repair/FixEntryEntity';
import type { Target } from '@/entity/Target';

export interface FixListArgs {
  fixType: Target;
  fromHome: '0' | '1';
  fromScan: '0' | '1';
  objId?: string | null;
  objName?: string | null;
}
export const goFixListPage = (
  fixType: Target,
  { fromScan = '0', ...object }: Partial<Pick<FixListArgs, 'fromScan' | 'objId' | 'objName'>> = {},
) => Navigator.push('/FixListPage', { ...object, fixType, fromScan, fromHome: '0' } satisfies FixListArgs);

export interface FixFormArgs {
  /** "0": the plant repairs without a process. */
  processType: string | null;
  /** The workshop of the machine; the account's own plant type unless given. */
  sysType?: string | null;
  recordId?: string | null;
  objId?: string | null;
  objName?: string | null;
  memo?: string | null;
  /** Other areas only show a record. */
  readOnly?: boolean;
}
const applyPage = { device: '/FixMacComplexAddPage', mold: '/FixMoldComplexAddPage' };
const recordPage = { device: '/FixMacSimplePage', mold: '/FixMoldSimplePage' };
/** Asks for a repair; with a `recordId`, once more for one that was sent back. */
export const goFixApplyPage = (fixType: Target, args: FixFormArgs) => Navigator.push(applyPage[fixType], args);
/** Enters a repair that needs no further step, or shows one that was entered so. */
export const goFixRecordPage = (fixType: Target, args: FixFormArgs) => Navigator.push(recordPage[fixType], args);
/** Asks for a repair or enters it, as the plant repairs, in place of the form that has led to it. */
export const goOffFixPage = (fixType: Target, args: FixFormArgs) =>
  Navigator.replace((args.processType === '0' ? recordPage : applyPage)[fixType], args);

export interface FixDetailArgs {
  fixRecordId: string | null;
  processType: string | null;
  /** "1": the user may delete the order or hand it in again, provided that … */
  couldCancel?: string | null;
  /** … it has been revoked ("1"). */
  isCancel?: string | null;
  /** Other areas only show it. */
  readOnly?: boolean;
  /** The list that it was opened from, by the server's name of its state, such as `Ing`; none from other areas. */
  fixPage?: string;
}
export const goFixDetailPage = (fixType: Target, args: FixDetailArgs) =>
  Navigator.push(fixType === 'device' ? '/FixMacComplexDetailPage' : '/FixMoldComplexDetailPage', args);
export const goSparePartsRecordPage = () => Navigator.push('/SparePartsRecordPage');
export const goSparePartsDetailPage = (spareId: string | null) => Navigator.push('/SparePartsDetailPage', { spareId });

export interface FixEditArgs {
  recordId: string | null;
  processType: string | null;
}
/** What the repairer writes down, and the end of the repair. */
export const goFixEditPage = (fixType: Target, args: FixEditArgs) =>
  Navigator.push(fixType === 'device' ? '/FixMacComplexEditPage' : '/FixMoldComplexEditPage', args);

export interface FixSelectArgs {
  type: Target;
  title: string;
  /** Which parts are broken, or what is wrong with them. */
  selectType: 'part' | 'problem';
  processType: string | null;
  sysType: string | null;
  /** The broken parts, whose problems come first. */
  fixObjId?: string | null;
  chosenData?: Choosable[];
}
type Choosable = Pick<FixEntryEntity, 'id' | 'name'>;
/** Up to five entries of the plant's own lists. */
export const goFixSelectPage = (args: FixSelectArgs) =>
  Navigator.push('/FixSelectPage', args) as Promise<FixEntryEntity[] | undefined>;
