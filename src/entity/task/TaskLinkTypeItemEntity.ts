import { entity, flagOrFalse, text, type RecordOf } from '@/core_kit/json/entity';

/** A row of a task's page, as the server words it. */
export const TaskLinkTypeItemEntity = entity({
  title: text,
  /** Of pictures, the ids of attachments with commas between. */
  value: text,
  isLink: flagOrFalse,
  relativeId: text,
  /** What the link leads to: "0" the product, "1" the mould, "2" the plan; others lead nowhere. */
  linkType: text,
  /** "4": pictures. In assembly plants, "1" stands for the task's procedures. */
  type: text,
  customType: text,
});
export type TaskLinkTypeItemEntity = RecordOf<typeof TaskLinkTypeItemEntity>;
