import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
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
  isEditMode?: boolean;
}
export async function goProcessPage(macType: string | null, args: ProcessArgs) {
  const name = processPages[macType ?? ''];
  if (name) return Navigator.push(name, args, { again: true });
  DvToast.showError(S.loaded.cur_work_type_unknown_hint);
}
