/*
 * Lists the backups of process parameters by time, person or machine, and manages the files and
 * folders in which they are kept. The lists and new folders are bound to the current factory
 * through `ofFactory`, while renaming, deleting and moving go by ids alone. Those changes, and
 * adding a folder, share `tell`, which shows that it is loading and expects no data back.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { entity, flagOrFalse, text } from '@/core_kit/json/entity';
import { CloudExplainEntity } from '@/entity/cloudPan/CloudExplainEntity';
import { ProcessParamFolderEntity, ProcessParamListEntity, RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { DeviceNameEntity, SmartCategoryEntity, UploadPersonEntity } from '@/entity/cloudPan/SmartCategoryEntity';
import { Api, type Values } from '../Api';

type Id = string | null;
/**
 * A function rather than a constant, so that the factory is read anew for each request and a
 * switch to another one takes effect.
 */
const ofFactory = () => ({ enterpriseId: AccountUtils.getFactoryId() });
/**
 * `operation` is only the last part of the path; the version and `POST` are the same for all that
 * use this.
 */
const tell = (operation: string, form: Values) => Api.post(`v2/POST/${operation}`, undefined, { form, showLoading: true });

/** The backups of machines' process parameters, and the disk on which they lie in folders. */
export const CloudPanApi = {
  /** The latest first: of all machines, or of one. */
  getRecentBackups: (pageIndex: number, machineId?: Id) =>
    Api.get('v2/GET/getRecentlyUploadedProcessFile', RecentUploadEntity.list, {
      query: { pageIndex, ...ofFactory(), deviceId: machineId },
    }),
  // The same records as in `getRecentBackups`, narrowed to a person instead of a machine.
  getBackupsOf: (pageIndex: number, personId: Id) =>
    Api.get('v2/GET/getPersonProcessFile', RecentUploadEntity.list, { query: { pageIndex, ...ofFactory(), personId } }),

  /** Who has made backups lately, and of which machines. */
  getCategories: () => Api.get('v2/GET/getSmartClassification', SmartCategoryEntity, { query: ofFactory() }),
  getPeople: () => Api.get('v2/GET/getAllUploadCategories', UploadPersonEntity.list, { query: ofFactory() }),
  getMachines: () => Api.get('v2/GET/getAllDeviceNameCategories', DeviceNameEntity.list, { query: ofFactory() }),

  // One page of the files in folder `pid`. An empty search text is sent as null, not as an empty
  // string.
  getFiles: (pageIndex: number, pid: string, searchContent: string) =>
    Api.get('v2/GET/getProcessDiskFile', ProcessParamListEntity.list, {
      query: { pageIndex, pid, searchContent: searchContent || null, ...ofFactory() },
    }),
  // Unlike the files, the folders are asked for without a page.
  getFolders: (pid: string) =>
    Api.get('v2/GET/getProcessDiskFolder', ProcessParamFolderEntity.list, { query: { pid, ...ofFactory() } }),
  addFolder: (pid: string, folderName: string) => tell('addProcessCloudDiskFolder', { pid, ...ofFactory(), folderName }),
  rename: (fileId: Id, newName: string) => tell('renameProcessFileName', { fileId, newName }),
  /** The ids are joined by commas, here and below. */
  delete: (fileId: string) => tell('deleteProcessDiskFiles', { fileId }),
  // `preFileId` can hold several ids, such as "4,9"; `dirId` is the one folder that they all go
  // to.
  move: (preFileId: string, dirId: string) => tell('batchMoveProcessDiskFiles', { preFileId, dirId }),

  /** Whether there are backups for the same products, moulds and machines. */
  findSame: (query: Values) =>
    Api.get('v2/GET/checkProcessFile', entity({ backupId: text, isRepeat: flagOrFalse, isMoreThenOne: flagOrFalse }), {
      query,
      showErrorMsg: false,
    }),
  // The form is sent as it stands: no factory is added here, so the caller puts in all that the
  // server needs. The caller also supplies the error message.
  backUp: (form: Values, errorMsg: string) =>
    Api.post('v2/POST/submitProcessBackup', undefined, { form, errorMsg, showLoading: true }),

  explain: (taskNo: Id) => Api.get('v2/GET/getSystemParamExplain', CloudExplainEntity.list, { query: { taskNo } }),
};
