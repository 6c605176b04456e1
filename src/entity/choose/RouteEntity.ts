import { entity, int, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A process route: the way that a product takes through a plant. */
export const RouteEntity = entity({
  id: named('tdDocRouteId', text),
  name: named('tdDocRouteName', text),
  no: named('tdDocRouteNo', text),
  tdRouteDesc: text,
  remark: text,
  procedureNames: text,
  /** 1 for a route of the product that was asked for. */
  productRelSign: int,
});
export type RouteEntity = RecordOf<typeof RouteEntity>;
