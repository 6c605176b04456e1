import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** A piece of information about a task, shown beside the icon of its type. */
export const TaskInfo = entity({ content: text, iconType: text, title: text });
export type TaskInfo = RecordOf<typeof TaskInfo>;

/** A production task. */
export const TaskModel = entity({
  taskNo: text,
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
  macId: text,
  macName: text,
});
export type TaskModel = RecordOf<typeof TaskModel>;
