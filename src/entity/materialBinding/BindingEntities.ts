import { entity, int, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';
import { MaterialTagEntity } from '../material/MaterialTagEntity';

/** What material is bound to: a task, in assembly plants one of its procedures, or a bucket. */
export type BindingPlace = { taskNo: string; procedureId: string } | { bucketId: string };

const binding = {
  bindingDate: text,
  /** Tells several bindings of one task or bucket apart. */
  bucketBindingSign: text,
  /** How many labels it has. */
  count: int,
};

/** Material bound to a task, as the list shows it. */
export const MaterialTaskBindEntity = entity({
  ...binding,
  taskNo: text,
  procedureId: text,
  taskStatus: text,
  planNo: text,
  machineName: named('macName', text),
  productName: text,
  productNo: text,
  productPic: text,
  allProductPic: text,
});
export type MaterialTaskBindEntity = RecordOf<typeof MaterialTaskBindEntity>;

/** Material bound to a bucket. */
export const MaterialBarrelBindEntity = entity({
  ...binding,
  bucketId: text,
  bucketNo: text,
  bucketName: text,
  bucketPic: text,
  materialNo: text,
  materialName: text,
});
export type MaterialBarrelBindEntity = RecordOf<typeof MaterialBarrelBindEntity>;

const detail = { bindingUserName: text, bindingDate: text, labels: named('labelList', listOf(MaterialTagEntity)) };

/** The same with all that is known of it. */
export const MaterialTaskDetailEntity = entity({
  ...detail,
  taskNo: text,
  planNo: text,
  orderNo: text,
  productNo: text,
  productName: text,
  mouldNo: named('moldNo', text),
  mouldName: named('moldName', text),
  planStartTime: text,
  planQty: text,
  finishQty: text,
  procedureId: text,
  procedureNo: text,
  procedureName: text,
});
export type MaterialTaskDetailEntity = RecordOf<typeof MaterialTaskDetailEntity>;
export const MaterialBannerDetailEntity = entity({ ...detail, bucketId: text, bucketName: text });
export type MaterialBannerDetailEntity = RecordOf<typeof MaterialBannerDetailEntity>;

/** A procedure of a task. */
export const ProduceEntity = entity({
  ...choosable('produceId', 'produceName'),
  no: named('produceNo', text),
  /** "1": it binds the codes of products, and takes no material here. */
  isBindProductCode: text,
});
export type ProduceEntity = RecordOf<typeof ProduceEntity>;

/** Where material stands beside the machines. */
export const BarrelEntity = entity({ ...choosable('bucketId', 'bucketName'), no: named('bucketNo', text) });
export type BarrelEntity = RecordOf<typeof BarrelEntity>;
