import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity } from '../check/CheckItemEntity';
import { CustomEntity } from '../CustomEntity';
import { LinkFileEntity } from '../LinkFileEntity';

/** All that is known of a trial: what was asked for, and what came of it. */
export const MoldTrialDetailEntity = entity({
  trialNo: text,
  /** Why the mould is tried; `trialTypes` names the codes. */
  trialType: named('moldType', text),
  mouldId: named('moldId', text),
  mouldName: named('moldName', text),
  mouldNo: named('moldNo', text),
  /** Of one or several products, joined by commas. */
  productId: text,
  productName: text,
  productNo: text,
  trialNum: text,
  /** "1": the trial also becomes a task in production. */
  generateTaskList: text,
  machineId: named('deviceId', text),
  machineName: named('deviceName', text),
  output: named('singleModeOutput', text),
  trialTime: text,
  materialName: text,
  materialNo: named('materialQty', text),
  tonerName: text,
  tonerNo: named('tonerQty', text),
  productWeight: text,
  spec: named('specificationAndModel', text),
  note: text,
  /** The files of the request, … */
  linkFile: listOf(LinkFileEntity),
  /** … and those of the conclusion. */
  resultLinkFile: listOf(LinkFileEntity),
  conclusionName: text,
  conclusionNote: text,
  /** What is looked at in the trial. */
  items: named('custom', listOf(CheckItemEntity)),
  /** The kind of the machine's process parameters. */
  machineCtrlType: text,
  /** The repair of the mould that it follows. */
  fixId: text,
  moldTestMode: text,
  customs: listOf(CustomEntity),
});
export type MoldTrialDetailEntity = RecordOf<typeof MoldTrialDetailEntity>;
