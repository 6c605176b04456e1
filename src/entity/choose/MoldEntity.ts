import { entity, flag, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

const mould = { ...choosable('moldId', 'moldName'), no: named('moldNo', text) };

/** A mould that can be chosen. */
export const MoldEntity = entity({
  ...mould,
  picUrl: text,
  /** The keys of all its pictures, joined by commas. */
  allMoldPic: text,
  output: text,
  underRepair: flag,
  underMaintain: flag,
  underProduce: flag,
  /** It makes the product that it is chosen for. */
  associatedProduct: flag,
  /** In the plant's own words. */
  moldCustomizedStatus: text,
});
export type MoldEntity = RecordOf<typeof MoldEntity>;

export const MoldChoiceEntity = entity({ relativeMolds: listOf(MoldEntity), otherMolds: listOf(MoldEntity) });

/** A mould of a machine's tasks. `status` "1" says that it is in production. */
export const TaskMoldEntity = entity({ ...mould, status: text });
export type TaskMoldEntity = RecordOf<typeof TaskMoldEntity>;
