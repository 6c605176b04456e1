import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';

/** A piece of information about a task, shown beside the icon of its type. */
export const TaskInfo = entity({ content: text, iconType: text, title: text });
export type TaskInfo = RecordOf<typeof TaskInfo>;

/** A production task. */
export const TaskModel = entity({
  taskNo: text,
  /** What lists call the task in moulding plants. */
  name: text,
  productPic: text,
  /** Picture keys, joined by commas. */
  allProductPic: text,
  planNo: text,
  productName: text,
  taskListContent: listOf(TaskInfo),
  /** "0" waits to be checked, "1" checked, "2" in production, "3" produced */
  taskStatus: text,
  /** "1" is an urgent task. */
  isPurge: text,
  /** "1" is a suspended task. */
  whetherToSuspend: text,
  hangUpReason: text,
  /** The state and the suspension of a task in CNC and assembly plants. */
  statusCode: text,
  stoped: text,
  /** In lists, "1" is an urgent task. */
  urgent: text,
  /** "0" when the preparation of the material is not finished; else how far it has come: "0" not ready, "1" ready. */
  isFinish: text,
  materialReceiveStatus: text,
  /** How far the material has been fetched: "0" not at all, "1" and "3" in part, "2" all of it. */
  materialReceiveState: text,
  finishQty: text,
  defectiveQty: text,
  /** The defective products that CNC plants show. */
  defectiveNumShow: text,
  /** The quantity that has been reported. */
  actInstockNum: text,
  planQty: text,
  /** What assembly plants plan to make. */
  shotNum: text,
  machineId: named('macId', text),
  machineName: named('macName', text),
  /** The machine, or the line, in CNC and assembly plants. */
  lineId: named('machineId', text),
  lineName: named('machineName', text),
  mouldId: named('moldId', text),
  mouldNo: named('moldNo', text),
  mouldName: named('moldName', text),
  customerName: text,
  productNo: text,
  /** When it was really done. */
  actTaskCompTime: text,
  /** 0: nobody has said how its product is packed. */
  isDefaultBoxing: int,
  /** "1" was made from the trial of a mould. */
  isTestMold: text,
  isSelect: unsent(() => false),
});
export type TaskModel = RecordOf<typeof TaskModel>;
