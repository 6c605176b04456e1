/*
 * Takes the materials of a returned order into the store, with one group of rows for each. Every
 * group sends its material's id along with the amount, the seat and a remark, and all groups
 * travel together as one JSON string beside the order's id. An order without materials shows an
 * empty view instead.
 */
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { MaterialReturnApi } from '@/network/api/MaterialReturnApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { edit, gap, groups, own } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { MaterialLine } from '../MaterialLine';
import { said } from '../words';

type Material = NonNullable<MaterialOrder['materials']>[number];

function rowsOf(material: Material) {
  const t = S.loaded;
  const { materialId, quantity, unit } = material;
  // The first row only displays the material, but it also sends the id that tells whose amount
  // this is. The amount starts as the returned quantity and may be changed, but not left empty.
  return {
    material: own(() => <MaterialLine material={material} note={said(t.return_label, quantity, unit)} />, {
      send: () => ({ materialId }),
    }),
    quantity: edit(t.put_in_storage_qty_label, {
      key: 'storageNum',
      value: quantity,
      unit,
      required: true,
      missing: t.please_input_put_in_storage_qty_text,
      input: 'decimal',
      formatter: decimal(),
    }),
    seat: edit(t.storage_location_no_label, { key: 'seatNo' }),
    remark: edit(t.remarks, { key: 'storageNote' }),
    gap: gap(),
  };
}

/** Says how much of the returned material the store takes in, and where it lies. */
class ReturnStorageController extends FormController<{ data: MaterialOrder }> {
  readonly title = S.loaded.in_lib_text;
  private readonly order = this.getArg('data')!;
  /**
   * Fields are initialised from top to bottom, so `order` and `materials` have to stand before
   * `form`, which reads them. Null becomes an empty list, which lets the `none` row appear.
   */
  private readonly materials = this.order.materials ?? [];
  readonly form = {
    materials: groups('', this.materials.map(rowsOf), { send: (all) => ({ storageInfo: JSON.stringify(all) }) }),
    none: own(() => <DvEmptyView />, { absent: this.materials.length > 0 }),
  };

  readonly actions: Action[] = [
    {
      text: S.loaded.confirm,
      closes: true,
      run: () =>
        this.submit((values) => this.send(MaterialReturnApi.storageMaterialByReturnId({ returnId: this.order.id, ...values }))),
    },
  ];
}

export const ReturnStoragePage = formPage(ReturnStorageController);
