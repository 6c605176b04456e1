import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity, OptionEntity } from './CheckItemEntity';

const said = {
  /** The verdict on the whole sheet. */
  conclusionId: text,
  remarks: text,
  checkNumber: text,
  /** How many pieces are inspected, were good, and were not. */
  inspectionNum: text,
  standardNum: text,
  defectiveNum: text,
};
/** What an inspector says of a whole sheet, beside its items. */
export type SaidOfSheet = Record<keyof typeof said, string | null>;

/** What sheets have in common that are judged as a whole. */
export const judgedSheet = {
  ...said,
  conclusionName: text,
  /** What the verdict can be. */
  optionalConclusion: listOf(OptionEntity),
  /** "1": of each item it says how many pieces were found so or so. */
  spotCheck: text,
  /** Items that the plant has added to the sheet itself. */
  custom: listOf(CheckItemEntity),
};
export interface JudgedSheet extends SaidOfSheet {
  conclusionName: string | null;
  optionalConclusion: OptionEntity[] | null;
  spotCheck: string | null;
  custom: CheckItemEntity[] | null;
}

/** Whether the user may change an item, or decide on the whole sheet: "1" if so. */
export const ChangePermission = entity({ hasPermission: text });
export type ChangePermission = RecordOf<typeof ChangePermission>;
