import type { ImageUrl } from '@/core_kit/DvImage';
import { entity, flag, listOf, named, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';

/** Where a tap leads: "0" product, "1" mould, "2" plan, "3" task, "4" manual, "5" station parameters, "6" device archive. */
const LinkEntity = entity({ linkType: text, relativeId: text });

const TextEntity = entity({ text, color: text, size: text, bold: flag, link: orNull(LinkEntity) });
export type TextEntity = RecordOf<typeof TextEntity>;

const RichTextEntity = entity({ separator: text, texts: listOf(TextEntity) });

/** A row of information about a task. */
const ChildEntity = entity({
  /** What the row is about: its Chinese caption, in all languages. */
  id: text,
  title: text,
  value: text,
  isLink: flag,
  linkType: text,
  relativeId: text,
  /** Takes the place of the value. */
  richText: orNull(RichTextEntity),
  titleColor: text,
  isTitleBold: flag,
  tip: text,
  isDetailParam: flag,
});
export type ChildEntity = RecordOf<typeof ChildEntity>;

const GroupEntity = entity({
  titleId: text,
  title: text,
  childs: listOf(ChildEntity),
  /** The rows that show once the group is unfolded. */
  hideChilds: listOf(ChildEntity),
  isExpand: unsent(() => false),
  /** In the group whose rows the user arranges, these take the place of `childs` and `hideChilds`. */
  showChilds: unsent<ChildEntity[] | null>(() => null),
  moreChilds: unsent<ChildEntity[] | null>(() => null),
});
export type GroupEntity = RecordOf<typeof GroupEntity>;

/** A step on a product's way through an assembly plant. */
const ProcessEntity = entity({
  procedureId: named('processId', text),
  procedureName: named('processName', text),
  finishQty: text,
  actInstockNum: text,
  sort: text,
  isReport: flag,
  defectiveNum: text,
  finishPercent: text,
  operator: text,
  operateTime: text,
  isPacking: flag,
});
export type ProcessEntity = RecordOf<typeof ProcessEntity>;

/** A task in production. Cycle times are in seconds. */
const TaskEntity = entity({
  /** None stands for a machine without a task. */
  taskNo: text,
  planNo: text,
  productPicUrl: text,
  productName: text,
  curCycleTime: text,
  standCycleTime: text,
  planShouldFinishQty: text,
  planQty: text,
  finishQty: text,
  willFinishTime: text,
  willFinishLeftTime: text,
  finishPercent: text,
  planWorkTime: text,
  actWorkTime: text,
  theoryFinishPercent: text,
  groups: listOf(GroupEntity),
  processList: listOf(ProcessEntity),
  /** Picture keys, joined by commas. */
  allProductPic: text,
  productPics: unsent((): ImageUrl[] => []),
});
export type TaskEntity = RecordOf<typeof TaskEntity>;

/** What a machine is doing. */
export const HomeMacDetailEntity = entity({
  machineId: named('macId', text),
  machineName: named('macName', text),
  macPicUrl: text,
  tasks: listOf(TaskEntity),
  /** "4": by its controller, which tells nothing of the process. */
  connectWay: text,
  /** "1" on */
  motorStatus: text,
  /** "1", "2" or "3" on */
  moldAdjustStatus: text,
  /** "1" on */
  electricHeatStatus: text,
  machineStatus: text,
  isFourG: flag,
  containsAuxiliary: flag,
  isShowEnergy: flag,
  /** "1" fully automatic, "2" semi-automatic */
  adjustStatus: text,
});
export type HomeMacDetailEntity = RecordOf<typeof HomeMacDetailEntity>;
