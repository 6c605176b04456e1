import { entity, int, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A process route: the way that a product takes through a plant. */
export const RouteEntity = entity({
  ...choosable('tdDocRouteId', 'tdDocRouteName'),
  no: named('tdDocRouteNo', text),
  tdRouteDesc: text,
  remark: text,
  procedureNames: text,
  /** 1 for a route of the product that was asked for. */
  productRelSign: int,
});
export type RouteEntity = RecordOf<typeof RouteEntity>;
