/*
 * Makes the group of form rows for one material. The user types the quantity to pass on and reads
 * what was received, transferred and returned so far, while a hidden row carries which material it
 * is.
 */
import type { TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import { S } from '@/resources/S';
import { detail, edit } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

export type MaterialRows = ReturnType<typeof materialRows>;

/** How much of a material goes on to another task. What has become of the rest helps to decide. */
export function materialRows({ id, name, no, spec, unit, received, transferred, returned }: TaskMaterialEntity) {
  const t = S.loaded;
  // Joins number and unit without a space: "12.5" and "kg" give "12.5kg". A missing quantity
  // leaves just the unit.
  const amount = (quantity: string | null) => (quantity ?? '') + (unit ?? '');
  return {
    material: detail(t.material_app, `${name ?? ''} | ${no ?? ''}`),
    quantity: edit(t.material_quantity, {
      key: 'transferNum',
      unit,
      required: true,
      missing: t.input_material_quantity,
      input: 'decimal',
      formatter: decimal(),
    }),
    spec: detail(t.material_spec, spec),
    received: detail(t.received_quantity, amount(received)),
    transferred: detail(t.transferred_quantity, amount(transferred)),
    returned: detail(t.already_return_qty_label, amount(returned)),
    id: edit('', {
      value: id,
      hidden: true,
      // One hidden row sends all the fields that describe the material. Its value has a second
      // use: the controller finds the group of a material again by it.
      send: (materialId) => ({ materialId, spec, materialNo: no, unit, materialName: name }),
    }),
  };
}
