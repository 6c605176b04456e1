/*
 * Shows process routes with their procedures as second text, marked as related when productRelSign
 * is 1, the controller's own test. Confirming is placed below instead of in the head.
 */
import type { RouteEntity } from '@/entity/choose/RouteEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { SelectProcessRouteController } from './SelectProcessRouteController';

const Face = ({ row: { name, procedureNames, productRelSign } }: { row: RouteEntity }) => (
  <ChoiceFace name={name} text={procedureNames} isRelated={productRelSign === 1} />
);

export const SelectProcessRoutePage = pickerPage(SelectProcessRouteController, { Face, confirmsBelow: true });
