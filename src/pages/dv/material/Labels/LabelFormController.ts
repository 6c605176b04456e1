/*
 * Takes down what is on a label that the system did not print, either new or being edited. onInit
 * makes the rows, after reading the known label first when editing. Saving sends the values
 * together with the material and closes the page with the finished label, which is how the opener
 * gets it.
 */
import { DvToast } from '@/core_kit/DvToast';
import { MaterialLabelListEntity } from '@/entity/material/RequisitionEntities';
import { MaterialLabelApi } from '@/network/api/MaterialLabelApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { isSameBag } from '@/page_kit/material/isSameBag';
import { S } from '@/resources/S';
import type { LabelFormArgs } from '@/router/MaterialReceiveRoute';
import { detail, edit, gap } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** What the user says of a label that the system has not printed. Closed with the label. */
export class LabelFormController extends FormController<LabelFormArgs> {
  readonly title = S.loaded.wl_info_label;
  /**
   * A new label starts from the route's arguments, which bring the scanned content and the
   * material. In editing it is replaced by what the server knows.
   */
  private label = MaterialLabelListEntity.read(this.route.args);
  form?: ReturnType<LabelFormController['rowsOf']>;

  override async onInit() {
    if (this.getArg('isEdit')) {
      const { scanningContent } = this.label;
      const query = { scanningContent, taskNo: this.getArg('taskNo') };
      const known = await this.load(MaterialLabelApi.getLabelInfo(MaterialLabelListEntity, query));
      // Without an answer the form stays unset, so the user can't save over a label that was not
      // read.
      if (!known) return;
      // The scanned content comes from the arguments, whatever the answer holds under that name.
      this.label = { ...known, scanningContent };
    }
    this.form = this.rowsOf(this.label);
    this.update();
  }

  private rowsOf({ scanningContent, materialName, pageAmount, unit, batchNo, supplier, remark }: MaterialLabelListEntity) {
    const t = S.loaded;
    const others = this.getArg('others') ?? [];
    return {
      content: edit(t.material_info_scan_content, {
        key: 'scanningContent',
        value: scanningContent,
        // A text refuses the content, false lets it pass. When LabelsController opens this page
        // for editing, `others` leaves out the label itself, so its unchanged content is not taken
        // for a duplicate.
        check: (labelCode) => others.some((other) => isSameBag(other, { labelCode })) && t.material_label_has_added_text,
      }),
      material: detail(t.material_app, materialName),
      amount: edit(t.material_info_num, {
        key: 'amount',
        value: pageAmount,
        unit,
        required: true,
        missing: t.please_input_count_hint,
        // An amount of '0' is refused here; for one left empty there is `missing`.
        check: (amount) => amount === '0' && t.please_input_positive_number,
        input: 'decimal',
        formatter: decimal(),
      }),
      gap: gap(),
      batch: edit(t.material_info_batch_num, { key: 'batchNo', value: batchNo }),
      supplier: edit(t.supplier, { key: 'supplier', value: supplier }),
      remark: edit(t.remarks, { key: 'remark', value: remark, multiline: true }),
    };
  }

  readonly actions: Action[] = [{ text: S.loaded.save_label, run: () => this.save() }];

  private async save() {
    // The material can't be edited in the form, so its ids and unit are taken from the label and
    // added to the values, both for the request and for the result.
    const { materialId, materialNo, materialName, unit } = this.label;
    const material = { materialId, materialNo, materialName, unit };
    return this.submit(async (values) => {
      const response = await this.send(MaterialLabelApi.addMaterialLabelForNotSystem({ ...values, ...material }));
      if (response.code !== '1') return undefined; // nothing but a label closes the page; another try does no harm
      const { scanningContent: labelCode, amount: pageAmount } = values;
      // The form's scanningContent and amount are given again as labelCode and pageAmount, the
      // names used for a label in the lists. The answer's data becomes the spec, and isSystem '1'
      // is what makes LabelsPage offer to edit the label.
      const label = { ...values, ...material, labelCode, pageAmount, spec: response.data, isSystem: '1' };
      DvToast.showSuccess(S.loaded.do_ok);
      this.route.close(MaterialLabelListEntity.read(label));
      return undefined;
    });
  }
}
