import { entity, flag, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { MoldInstallToolsEntity } from './MoldInstallToolsEntity';

/** The mould whose code was scanned. */
export const ScanMoldDetailEntity = entity({
  mouldId: named('moldId', text),
  mouldNo: named('moldNo', text),
  mouldName: named('moldName', text),
  status: text,
  statusStr: text,
  position: text,
  /** Shots made, and how many the mould is good for. */
  combinedNumber: int,
  lifecycle: int,
  isInvalid: flag,
  /** "1" for a mould that the store keeps when it is not in use. */
  moldStockType: text,
  moldInstallTools: listOf(MoldInstallToolsEntity),
  /** Object keys joined by commas; `pic` is the key of a single picture. */
  allMoldPic: text,
  pic: text,
});
export type ScanMoldDetailEntity = RecordOf<typeof ScanMoldDetailEntity>;
