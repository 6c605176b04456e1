import { entity, flagOrFalse, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { choosable } from '../fields';
import { MoldInstallToolsEntity } from '../scan/MoldInstallToolsEntity';

/** A mould in the list of all. */
export const ArchivedMoldEntity = entity({
  ...choosable('moldId', 'moldName'),
  no: named('moldNo', text),
  picUrl: text,
  /** The keys of all its pictures, joined by commas. */
  allMoldPic: text,
});
export type ArchivedMoldEntity = RecordOf<typeof ArchivedMoldEntity>;

/** All that the archive says of a mould, most of it under the names by which its form sends it. */
export const MoldRecordEntity = entity({
  moldNo: text,
  moldName: text,
  output: text,
  groupId: text,
  groupName: text,
  status: text,
  applicableModel: text,
  moldSize: text,
  customer: text,
  standardPeriod: text,
  beginUse: text,
  totalOnboardTime: text,
  lastOperateTime: text,
  worknum: text,
  lifecycle: text,
  remainingDieLife: text,
  moldWeight: text,
  clampTons: text,
  moldLength: text,
  moldWidth: text,
  moldThick: text,
  toraTrip: text,
  openTrip: text,
  waterWeight: text,
  drawingNo: text,
  moldSupplier: text,
  moldBar: text,
  location: text,
  comments: text,
  /** The keys of its pictures, and the names of its cores, joined by commas. */
  allMoldPic: text,
  mouren: text,
  moldInstallTools: listOf(MoldInstallToolsEntity),
  attachmentList: listOf(entity({ attachmentID: text, attachmentName: text, fileName: text })),
  customVo: listOf(CustomEntity),
});
export type MoldRecordEntity = RecordOf<typeof MoldRecordEntity>;

/** A state that a mould can be in, as the server names it. A new mould begins in one of them. */
export const MoldStatusEntity = entity({ id: named('statusId', text), name: named('status', text) });

/** The same of a mould that is there: it can be in several at once. */
export const MoldStatusesEntity = entity({
  /** "0": the store does not keep it. */
  moldStockType: text,
  status: listOf(
    entity({
      id: named('status', text),
      name: named('statusByLanguage', text),
      /** Says which one it is. */
      statusInt: text,
      isSelect: flagOrFalse,
    }),
  ),
});
export type MoldStatusesEntity = RecordOf<typeof MoldStatusesEntity>;

/** Something that was done with a mould. */
export const MoldDeedEntity = entity({
  moldType: text,
  operationName: text,
  operationDetails: text,
  /** Where in the store it was put. */
  position: text,
  remark: text,
  /** How many shots it had made by then, and how many it is good for. */
  workNum: text,
  moldLifeTime: int,
  timeYM: text,
  timeHM: text,
});
export type MoldDeedEntity = RecordOf<typeof MoldDeedEntity>;
