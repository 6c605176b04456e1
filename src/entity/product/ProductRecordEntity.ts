import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { choosable } from '../fields';

/** All that the archive says of a product, most of it under the names by which its form sends it. */
export const ProductRecordEntity = entity({
  productNo: text,
  productName: text,
  /** In seconds. */
  cycletime: text,
  groupId: text,
  groupName: text,
  /** The moulds that make it, and how many pieces each gives at a time. */
  moulds: named('moldIdList', listOf(entity({ ...choosable('moldId', 'moldName'), no: named('moldNo', text), output: text }))),
  /** "0" a product, else a part of one. */
  productType: text,
  /** Its colours and its process routes, joined by commas. */
  productColorId: text,
  productColor: text,
  tdDocRouteIds: text,
  tdDocRouteNames: text,
  /** What its progress is counted in: "0" pieces, "1" time. */
  progressWay: text,
  /** How often a mould closes in an hour. */
  standardMolds: text,
  price: text,
  processPrice: text,
  /** What a worker gets for a piece; the plant's rule for that goes before the product's own price. */
  pieceRate: text,
  tourPieceWage: text,
  spec: text,
  packageSpecQty: text,
  packageSpecUnit: text,
  weight: text,
  headWeight: text,
  materialId: text,
  materialName: text,
  tonerId: text,
  tonerName: text,
  remarks: text,
  /** The keys of its pictures, joined by commas. */
  allProductPic: text,
  customVo: listOf(CustomEntity),
});
export type ProductRecordEntity = RecordOf<typeof ProductRecordEntity>;
