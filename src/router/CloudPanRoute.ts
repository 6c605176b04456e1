import { DvToast } from '@/core_kit/DvToast';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';
import type { ProcessFileCategoryEntity, ScopeEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import type { OtherInfoEntity } from '@/entity/craftSheet/SheetCells';
import { S } from '@/resources/S';

export const goCloudPanPage = () => Navigator.push('/CloudPanPage');
/** Explains the parameters that the system recommends for a task. */
export const goCloudDirectionsPage = (taskNo: string | null) => Navigator.push('/CloudDirectionsPage', { taskNo });

/** What backups are listed by. */
export const BackupsOf = { person: 0, machine: 1 } as const;
export type BackupsOf = (typeof BackupsOf)[keyof typeof BackupsOf];
/** All people who have made backups, or all machines that have some. */
export const goPersonDeviceListPage = (dataType: BackupsOf) => Navigator.push('/PersonDeviceListPage', { dataType });
export interface BackupsArgs {
  dataType: BackupsOf;
  /** The person, or the machine, … */
  dataId: string | null;
  /** … and what it is called. */
  title: string | null;
}
export const goProcessFileListPage = (args: BackupsArgs) => Navigator.push('/ProcessFileListPage', args);

export interface ChooseFolderArgs {
  forWho: 'forCloudPan' | 'forBackup';
  /** The ids of the files to move, joined by commas, … */
  moveFiles?: string;
  /** … and where they lie. */
  fromFolderId?: string;
}
/** True when the files were moved, or the folder has changed otherwise. */
export const goBatchMoveFilesPage = (moveFiles: string, fromFolderId: string) =>
  Navigator.push('/ChooseProcessFolderPage', { forWho: 'forCloudPan', moveFiles, fromFolderId }) as Promise<true | undefined>;
export const goChooseProcessFolderPage = () =>
  Navigator.push('/ChooseProcessFolderPage', { forWho: 'forBackup' }) as Promise<{ id: string; name: string } | undefined>;

/** True when the document has changed, or has gone. */
export const goProcessFileDetailPage = (craftId: string | null) =>
  Navigator.push('/ProcessFileDetailPage', { craftId }) as Promise<true | undefined>;
/** A new document unless told which one to change. True when it was saved. */
export const goAddProcessFilePage = (craftId?: string | null) =>
  Navigator.push('/AddProcessFilePage', { craftId }) as Promise<true | undefined>;
export const goChooseProcessFileCategoryPage = async () => {
  const [category] = ((await Navigator.push('/ChooseProcessFileCategoryPage')) as ProcessFileCategoryEntity[] | undefined) ?? [];
  return category;
};
/** The kinds of work in which a document is offered: all there are, the chosen ones marked. */
export const goChooseProcessFileApplyModulePage = (chosenData: ApplyModuleEntity[] | null) =>
  Navigator.push('/ChooseProcessFileApplyModulePage', { chosenData }) as Promise<ApplyModuleEntity[] | undefined>;
export interface ApplyScopeArgs {
  applyModule: ApplyModuleEntity[] | null;
  chosenData: ScopeEntity[] | null;
}
export const goChooseProcessFileApplyScopePage = (args: ApplyScopeArgs) =>
  Navigator.push('/ChooseProcessFileApplyScopePage', args) as Promise<ScopeEntity[] | undefined>;

export const goMoldParamDetailPage = (paramId: string | null) => Navigator.push('/MoldParamDetailPage', { paramId });
/** Lets the user choose the machine to which a file goes: that which has uploaded it, or one like it. */
export const goDistributeMacPage = (machineId: string | null, mdParamId: string | null) =>
  Navigator.push('/DistributeMacPage', { machineId, mdParamId });

export const pushProgramCloudPanHome = () => Navigator.push('/ProgramCloudPan');
export const pushProgramDetails = (fileName: string | null, fileId: string | null) =>
  Navigator.push('/ProgramDetails', { fileName, fileId });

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
