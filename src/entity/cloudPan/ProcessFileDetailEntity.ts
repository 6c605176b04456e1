import { entity, flag, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';
import { ApplyModuleEntity } from './ApplyModuleEntity';

/** What a document is for. Each field may hold several, joined by commas. */
export const ScopeEntity = entity({
  productId: text,
  productName: text,
  machineId: named('deviceId', text),
  machineName: named('deviceName', text),
  mouldId: named('moldId', text),
  mouldName: named('moldName', text),
  procedureId: text,
  procedureName: text,
});
export type ScopeEntity = RecordOf<typeof ScopeEntity>;

const LinkFileEntity = entity({
  fileType: text,
  attachFileId: text,
  fileName: text,
  docId: text,
  imgKey: text,
  fileSize: int,
});

/** A document about how something is made, used or looked after. */
export const ProcessFileDetailEntity = entity({
  title: text,
  cateName: text,
  linkFile: listOf(LinkFileEntity),
  scope: listOf(ScopeEntity),
  /** Who may read it, unless everybody may. */
  permissRole: listOf(entity(choosable('roleId', 'roleName'))),
  permissUser: listOf(entity(choosable('userId', 'userName'))),
  openFlag: flagOrFalse,
  /** All kinds of work, those in which it is offered marked. */
  moduleCodes: listOf(ApplyModuleEntity),
  author: text,
  version: text,
  note: text,
  categoryId: text,
  /** The user may open its files. */
  havingPermission: flag,
});
export type ProcessFileDetailEntity = RecordOf<typeof ProcessFileDetailEntity>;

export const ProcessFileCategoryEntity = entity(choosable('cateId', 'cateName'));
export type ProcessFileCategoryEntity = RecordOf<typeof ProcessFileCategoryEntity>;
