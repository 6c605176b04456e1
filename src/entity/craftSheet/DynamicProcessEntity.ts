import { entity, type Entity, type Field, flag, text, type RecordOf } from '@/core_kit/json/entity';
import { optional, OtherInfoEntity } from './SheetCells';

const ParameterEntity = entity({ name: text, value: text, originalName: text });

const own = { title: text, hasChild: flag, hasParam: flag, paramList: optional(ParameterEntity.list) };
/** A group of parameters, as the plant has arranged them; groups can hold groups. */
export interface DynamicProcessEntity extends RecordOf<ReturnType<typeof entity<typeof own>>> {
  childList: DynamicProcessEntity[] | null;
}
/** It names itself, and so is looked up when it is needed. */
export const parameterGroups: Field<DynamicProcessEntity[] | null> = optional({
  read: (json) => DynamicProcessEntity.list.read(json),
  write: (list) => DynamicProcessEntity.list.write(list),
});
const DynamicProcessEntity: Entity<DynamicProcessEntity> = entity({ ...own, childList: parameterGroups });

/** The sheet of a machine whose parameters the app does not know beforehand. */
export const DynamicProcessResultEntity = entity({
  /** "1": one parameter a line; else side by side. */
  showType: text,
  paramSetId: text,
  otherInfo: optional(OtherInfoEntity),
  imgs: text,
  dataList: parameterGroups,
});
export type DynamicProcessResultEntity = RecordOf<typeof DynamicProcessResultEntity>;
