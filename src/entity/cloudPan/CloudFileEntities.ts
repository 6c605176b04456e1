import { entity, flagOrFalse, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** What all lists of the cloud pan say of a file: who has brought it, and when. The server calls it otherwise in each. */
const file = (id: string, name: string, person: string, time: string) => ({
  fileId: named(id, text),
  fileName: named(name, text),
  person: named(person, text),
  time: named(time, text),
});
/** The process parameters of a machine, as somebody has kept them. */
const backup = {
  /** There are pictures with them. */
  isImg: flagOrFalse,
  /** Says which page shows them. */
  machineType: named('macType', text),
};

export const RecentUploadEntity = entity({
  ...file('backupId', 'fileName', 'backupPerson', 'backupDate'),
  ...backup,
  productName: text,
  /** The system recommends them, for this time. */
  isSystem: flagOrFalse,
  paramTime: text,
});
export type RecentUploadEntity = RecordOf<typeof RecentUploadEntity>;

/** A folder with such files, or one of them: see `isFolder`. */
export const ProcessParamListEntity = entity({
  ...file('fileId', 'fileName', 'createPerson', 'createTime'),
  ...backup,
  fileType: text,
});
export type ProcessParamListEntity = RecordOf<typeof ProcessParamListEntity>;

/** A folder to choose. */
export const ProcessParamFolderEntity = entity({ ...choosable('folderId', 'folderName'), createTime: text });
export type ProcessParamFolderEntity = RecordOf<typeof ProcessParamFolderEntity>;

/** A folder with programs for CNC machines, or one of these. */
export const LsCloudPanEntity = entity({
  ...file('fileId', 'fileName', 'createPerson', 'createTime'),
  fileType: text,
  /** How much is in a folder. */
  fileNum: text,
  machineName: text,
});
export type LsCloudPanEntity = RecordOf<typeof LsCloudPanEntity>;
export const ProgramFileEntity = entity({
  ...file('backupId', 'fileName', 'backupPerson', 'backupDate'),
  machineName: text,
});
export type ProgramFileEntity = RecordOf<typeof ProgramFileEntity>;

export const isFolder = ({ fileType }: { fileType: string | null }) => fileType === '1';

/** All parameters of a mould in one file, which a machine has uploaded. */
export const MoldParamEntity = entity({
  ...file('mdParamId', 'mdParamName', 'uploadUserName', 'uploadTime'),
  machineId: text,
  machineName: text,
});
export type MoldParamEntity = RecordOf<typeof MoldParamEntity>;

/** A document about how something is made, used or looked after. */
export const ProcessFileEntity = entity({
  ...file('craftId', 'title', 'useName', 'time'),
  productName: text,
});
export type ProcessFileEntity = RecordOf<typeof ProcessFileEntity>;

export const ProcessFileGroupEntity = entity({ groupName: text, group: listOf(ProcessFileEntity) });
export type ProcessFileGroupEntity = RecordOf<typeof ProcessFileGroupEntity>;
