/*
 * Reads one spare part and lays it out as form rows that can't be edited. The read starts in
 * onInit, and the rows exist only once it has brought a part.
 */
import { SparePartApi } from '@/network/api/SparePartApi';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, gap, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** All that the plant knows of a spare part. */
export class SparePartController extends FormController<{ spareId: string | null }> {
  readonly title = S.loaded.spare_detail;
  override readOnly = true;
  readonly actions = [];
  /**
   * Unset until the part has been read, and still unset if the read brings nothing.
   */
  form?: Rows;

  override onInit() {
    void this.read();
  }

  private async read() {
    // The id given on opening goes before the one in the route's parameters; without either, null
    // is sent.
    const part = await this.load(SparePartApi.getDetail(this.getArgOrParams('spareId') ?? null));
    if (!part) return;
    const t = S.loaded;
    this.form = {
      name: detail(t.spare_name, part.spareName),
      no: detail(t.spare_no, part.spareNo),
      category: detail(t.spare_type, part.parentName),
      quantity: detail(t.spare_quantity, part.quantity),
      gap: gap(),
      spec: detail(t.type_spec, part.spec),
      safe: detail(t.spare_safe, part.safeQuantity),
      moulds: detail(t.spare_mold, part.suitMold),
      machines: detail(t.spare_device, part.suitEquipment),
      position: detail(t.deposit_position_text, part.position),
      comment: detail(t.remarks, part.comment),
    };
    // The rows are set in full first, so that the redraw finds them all.
    this.update();
  }
}
