import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { OtherInfoEntity } from '@/entity/craftSheet/SheetCells';
import { S } from '@/resources/S';

export const goCloudPanPage = () => Navigator.push('/CloudPanPage');
/** Explains the parameters that the system recommends for a task. */
export const goCloudDirectionsPage = (taskNo: string | null) => Navigator.push('/CloudDirectionsPage', { taskNo });
export const pushProgramCloudPanHome = () => Navigator.push('/ProgramCloudPan');

/** The pages of a machine's process parameters, by its kind. */
const processPages: Record<string, string | undefined> = {
  '0': '/NormalProcessPage',
  '1': '/VKOProcessPage',
  '2': '/DVProcessPage',
  '3': '/QZTRProcessPage',
  '4': '/DynamicProcessPage',
};
export interface ProcessArgs {
  dataId: string | null;
  title: string | null;
  isBackupProcess?: boolean;
  isSystem?: boolean;
  paramTime?: string | null;
  /** Opened from an item of an inspection, which is about the parameters. */
  isFromQualityCheck?: boolean;
  /** The same of a mould trial. */
  isFromMoldTrial?: boolean;
  isEditMode?: boolean;
  /** The sheet to change, as JSON, in place of what the server has. */
  _data?: string;
}
export async function goProcessPage(machineType: string | null, args: ProcessArgs) {
  const name = processPages[machineType ?? ''];
  if (name) return Navigator.push(name, args, { again: true });
  DvToast.showError(S.loaded.cur_work_type_unknown_hint);
}

/** What a backup is made of. */
export interface ProcessBackupArgs {
  processData: unknown;
  otherInfo: OtherInfoEntity | null;
  machineId: string | null;
  machineName: string | null;
  isSystem: boolean;
  machineType: string;
  paramSetId: string | null;
}
/** True when the backup was made. */
export const goProcessBackupPage = (args: ProcessBackupArgs) =>
  Navigator.push('/ProcessBackupPage', args) as Promise<true | undefined>;
/** The pictures of a backup, by their keys. */
export const goProcessImagePage = (image: string | null) => Navigator.push('/ProcessImagePage', { image });
