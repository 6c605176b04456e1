import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A field that the plant has added to its sheets. */
const ContentListEntity = entity({ title: text, content: text });

/** What lists and the sheet itself say of what is inspected. */
export const inspected = {
  /** A `checkType` of `inspectionKinds`. */
  checkType: text,
  machineName: named('deviceName', text),
  planNo: text,
  productName: text,
  productNo: text,
  productColor: named('productColour', text),
  /** Object keys, joined by commas. */
  allProductPic: text,
  procedureName: named('processName', text),
  /** "0" it has not passed the review, "1" it has, "2" it waits for that. */
  reviewType: text,
  /** "Customer": somebody has added it by hand. */
  addType: text,
  /** "1" */
  invalid: text,
  contentList: listOf(ContentListEntity),
};

/** The sheet of an inspection, as lists have it. */
export const InspectionEntity = entity({
  ...inspected,
  /** The id of the sheet. */
  templateIdId: text,
  productPic: text,
  planCheckTime: text,
  endTime: text,
  recentInspector: text,
  checkedInspection: int,
  totalInspection: int,
  /** How many inspections of its kind there were. */
  checkCount: text,
  /** "0" not as it should be, "1" as it should be, else accepted all the same. */
  conclusionType: text,
  note: text,
  /** Those who are to inspect it, joined by commas. */
  executorId: text,
  executorName: named('executors', text),
});
export type InspectionEntity = RecordOf<typeof InspectionEntity>;
