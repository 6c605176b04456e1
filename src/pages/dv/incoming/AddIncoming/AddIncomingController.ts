/*
 * Holds the form for a new delivery and sends it. Choosing a material fills in the unit, the
 * supplier and the storage place, which can still be changed before submitting. When the server
 * accepts the form and returns data, the user goes on to the sheet of the new inspection.
 */
import type { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import { IncomingApi } from '@/network/api/IncomingApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { numberRow } from '@/page_kit/form/numberRow';
import { proposeNow } from '@/page_kit/form/proposeNow';
import { S } from '@/resources/S';
import { IncomingState, showIncomingDetail } from '@/router/IncomingRoute';
import { goSelectMaterialPage } from '@/router/MaterialBindRoute';
import { clear, edit, gap, select } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** Registers what a supplier has brought, so that it is inspected. */
export class AddIncomingController extends FormController {
  readonly title = S.loaded.add_incoming_inspection;
  /**
   * The material chosen last, against which take compares the next one. It starts as null, so the
   * first choice counts as a change.
   */
  private materialId: string | null = null;

  /**
   * Quantity, supplier and place are fields of their own because take writes to them. They must
   * stay above form: initializers run in order, and form would otherwise pick up undefined.
   */
  private readonly quantity = edit(S.loaded.incomingQuantity, {
    key: 'quantity',
    required: true,
    input: 'decimal',
    formatter: decimal(),
    maxLength: 9,
    // Written as a negated comparison so that text which is no number fails too: Number('.') is
    // NaN, and NaN <= 0 would be false and let it through. '0' fails, '0.5' passes.
    check: (quantity) => !(Number(quantity) > 0) && S.loaded.add_quantity_incoming_tip,
  });
  private readonly supplier = edit(S.loaded.supplier, { key: 'supplier' });
  private readonly place = edit(S.loaded.storage_location_no_label, { key: 'storageNo' });

  readonly form = {
    number: numberRow(this, S.loaded.check_no, {
      key: 'checkoutNo',
      value: null,
      buttonText: S.loaded.auto_generate_label,
      request: () => IncomingApi.generateMaterialCheckoutNo(),
      numberOf: (number) => number,
    }),
    time: select(S.loaded.inspectionDate, choose.time(), {
      key: 'checkoutTime',
      required: true,
    }),
    material: select<SelectMaterialEntity>(S.loaded.material_app, () => goSelectMaterialPage(), {
      key: 'materialId',
      required: true,
      // The assertion holds as long as the field changes only to a chosen material; take
      // destructures its argument and would throw on null.
      onChange: (material) => this.take(material!),
    }),
    quantity: this.quantity,
    gap: gap(),
    batch: edit(S.loaded.material_info_batch_num, { key: 'batchNo' }),
    supplier: this.supplier,
    place: this.place,
    remark: edit(S.loaded.remarks, { key: 'remark', multiline: true }),
  };
  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, run: () => this.add() }];

  override onInit() {
    proposeNow(this, this.form.time);
  }

  /** What is known of a material; so much of another one says nothing of it. */
  private take({ id, unit, supplier, seatNum }: SelectMaterialEntity) {
    // Compared before the new id is stored. Another material clears the quantity, which was typed
    // for the earlier one and perhaps in another unit; choosing the same material again keeps it.
    // Supplier and place are overwritten either way, by null as well.
    if (id !== this.materialId) clear(this.quantity);
    this.materialId = id;
    this.quantity.unit = unit;
    this.supplier.value = supplier;
    this.place.value = seatNum;
  }

  private async add() {
    const response = await this.submit((values) => this.send(IncomingApi.addMaterialCheck(values)));
    // A refusal goes back to the action as it is, and so does a success without data, since there
    // would be no checkId to open a sheet with.
    if (response?.code !== '1' || !response.data) return response;
    // From here goOn has the response, and the action gets undefined instead. The new sheet opens
    // as waiting and with isAdd, so the right to edit decides there whether it can be filled in.
    this.goOn(response, ({ checkId }) => showIncomingDetail({ checkId, checkStatus: IncomingState.waiting, isAdd: true }));
    return undefined;
  }
}
