/*
 * Draws a material to choose as its name, its no and its spec, and joins that face to
 * SelectMaterialController, which loads the materials and closes with the chosen one.
 */
import type { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { SelectMaterialController } from './SelectMaterialController';

const Face = ({ row: { name, no, spec } }: { row: SelectMaterialEntity }) => (
  <ChoiceFace name={name} text={no}>
    {spec}
  </ChoiceFace>
);

export const SelectMaterialPage = pickerPage(SelectMaterialController, { Face });
