import { Navigator } from '@/core_kit/pages/Navigator';

/** The lists of the inspection home, as the server numbers them. */
export const inspectionTabs = {
  first: '0',
  patrol: '1',
  checking: '2',
  inspected: '3',
  other: '4',
  last: '5',
  craft: '6',
} as const;

interface ScannedTask {
  machineId?: string | null;
  machineName?: string | null;
  taskNo?: string | null;
  planNo?: string | null;
  taskStatus?: string | null;
  productName?: string | null;
}
export interface QualityCheckHomeArgs extends ScannedTask {
  fromHome: '0' | '1';
  openFromScanTask: '0' | '1';
}
export const goQualityCheckHomePage = ({
  openFromScanTask = false,
  ...task
}: ScannedTask & { openFromScanTask?: boolean } = {}) => {
  const args: QualityCheckHomeArgs = { ...task, fromHome: '0', openFromScanTask: openFromScanTask ? '1' : '0' };
  return Navigator.push('/QualityCheckHomePage', args);
};

export interface QualityCheckDetailArgs {
  checkId: string | null;
  /** The list that it was opened from: one of `inspectionTabs`, as a number. */
  checkStatus: number;
  hasEditPermission?: boolean;
  /** Opened to read it. */
  readMode?: boolean;
}
/** The sheet of an inspection. Closed with true when it has changed. */
export const goQualityCheckDetailPage = (args: QualityCheckDetailArgs) =>
  Navigator.push('/QualityCheckDetailPage', args) as Promise<true | undefined>;
/** The same in place of the sheet that it repeats. */
export const showQualityCheck = (args: QualityCheckDetailArgs) =>
  Navigator.replace('/QualityCheckDetailPage', args, { again: true });

/** What a new inspection is for. */
export interface NewInspectionArgs extends ScannedTask {
  checkStatus: number;
  /** The machine and its task were scanned, and stay. */
  isOpenFromScanTask: boolean;
}
export interface QualityCheckAddArgs extends NewInspectionArgs {
  checkId: string | null;
  /** What the task is called, where the product alone does not say it. */
  taskName?: string;
}
/** A sheet that was just made, in place of the page that has made it, or of another one that it takes over from. */
export const goQualityCheckAddPage = (args: QualityCheckAddArgs) =>
  Navigator.replace('/QualityCheckAddPage', args, { again: true });

/** A new sheet, and what it is for. */
export type MadeSheet = Record<'recordId' | 'machineId' | 'machineName' | 'taskNo' | 'planNo' | 'productName', string | null>;
/** Makes a new sheet, and then shows it in its own place; or gives it back to the page that asks. True: one may have been made. */
export const goChooseDeviceAndTaskPage = <Chosen extends boolean = false>(args: NewInspectionArgs & { isChosenMode?: Chosen }) =>
  Navigator.push('/ChooseDeviceAndTaskPage', args) as Promise<(Chosen extends true ? MadeSheet : never) | true | undefined>;
