/*
 * Edits how much of one label is bound and closes the page with a changed copy of that label. An
 * editor first reads the label from the server, otherwise it is shown as handed over; both ways
 * build the rows in show. A printed label is then finished at once, while any other is registered
 * at the server first. The bound and the total quantity may drive each other as the user types,
 * and the count beside them is rewritten with each change.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import type { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { MaterialLabelApi } from '@/network/api/MaterialLabelApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goSelectMaterialPage, type LabelArgs } from '@/router/MaterialBindRoute';
import { edit, type FormValues, gap, select } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How much of a label is bound; of one that the system has not printed, the user also says what it is on. Closed with the label. */
export class LabelFormController extends FormController<LabelArgs> {
  /**
   * Comes first because title and boundName read it while the object is built.
   */
  private readonly isImm = AccountUtils.isImmMode();
  readonly title = this.isImm ? S.loaded.charge_info_label : S.loaded.wl_info_label;
  private readonly boundName = this.isImm ? S.loaded.charge_amount_label : S.loaded.material_info_num;
  private label = this.getArg('model')!;
  private readonly isPrinted = this.label.isSystem === '0';
  private readonly place = this.getArg('place')!;
  private readonly sign = this.getArg('bucketBindingSign') ?? '';
  private readonly others = this.getArg('others') ?? [];
  /** Nobody counts how much of a label is left. */
  private isUncounted = false;
  form?: ReturnType<LabelFormController['rowsOf']>;

  override onInit() {
    if (this.isImm) {
      // The answer may come before or after the rows exist: showCount does nothing without a form,
      // and show calls it again.
      void this.questions.propose('count', MaterialBindApi.getReBindingSet(), (setting) => {
        this.isUncounted = setting === '1';
        this.showCount();
      });
    }
    if (this.getArg('isEditor')) void this.read();
    else this.show(this.label);
  }

  private async read() {
    const { label, place, sign: bucketBindingSign } = this;
    const id = 'taskNo' in place ? place.taskNo : place.bucketId;
    // Tasks are sent as '0' and buckets as '1'. The field for the id is named after the task in
    // both cases.
    const common = { bandingType: 'taskNo' in place ? '0' : '1', bucketBindingSign };
    const query = this.isPrinted
      ? {
          ...common,
          taskNo: id,
          scanningContent: label.labelCode ?? '',
          materialLabelDetailId: label.materialLabelDetailId ?? '',
          id: label.materialLabelId ?? '',
        }
      : { ...common, taksNo: id, scanningContent: label.scanningContent ?? '' }; // as the server spells it
    const record = await this.load(MaterialLabelApi.getLabelInfo(MaterialTagEntity, query));
    if (!record) return;
    const { bindedCount, bindingCount, pageAmount, isChecked } = record;
    // The label that will be handed back takes just these values from the server and keeps the
    // rest; a missing isChecked counts as '0'.
    this.label = { ...label, bindedCount, bindingCount, pageAmount, isChecked: isChecked ?? '0' };
    // The rows show the server's record, but with the quantity that the label was handed over
    // with, so an earlier entry is not lost.
    this.show({ ...record, inputBindAmount: label.inputBindAmount });
  }
  private show(label: MaterialTagEntity) {
    this.form = this.rowsOf(label);
    this.showCount();
  }

  private rowsOf(label: MaterialTagEntity) {
    const t = S.loaded;
    const { isImm, isPrinted } = this;
    // An unprinted label is locked only if isImm holds and isCanChange is set to something other
    // than '1': '0' locks it, null does not.
    const isLocked = isPrinted || Boolean(isImm && label.isCanChange && label.isCanChange !== '1');
    const amount = { input: 'decimal', formatter: decimal(), unit: label.unit } as const;
    /** Where nobody has said how much there is, both quantities are one until the user leaves it; where one is hidden, they always are. */
    let areOne = !label.pageAmount && !label.bindingCount;
    // Leaving either field parts the two once there is a total. Typing 25 as bound also makes the
    // total 25; after leaving, changing bound to 10 keeps the total at 25.
    const divide = () => {
      if (total.value) areOne = false;
    };

    const bound = edit(this.boundName, {
      ...amount,
      missing: t.public_input_hint(this.boundName),
      value: label.inputBindAmount || label.bindingCount,
      required: true,
      hidden: !isPrinted && !isImm,
      send: (value) => ({ bindAmount: value, bindedAmount: value }),
      // A bound quantity of '0' is refused for a printed label and let through for any other.
      check: (value) => isPrinted && value === '0' && t.please_input_positive_number,
      onChange: (typed) => {
        if (areOne) total.value = typed;
        this.showCount();
      },
      onLeave: divide,
    });
    const total = edit(isImm ? t.label_amount_label : t.material_info_num, {
      ...amount,
      value: label.pageAmount,
      required: !isPrinted,
      readOnly: isLocked,
      hidden: isPrinted && !isImm,
      send: (value) => ({ allAmount: value, amount: value }),
      onChange: (typed) => {
        // Where isImm is false, bound is hidden for an unprinted label, so it has to follow the
        // total at every change: finish reads it.
        if (areOne || !isImm) bound.value = typed;
        this.showCount();
      },
      onLeave: divide,
    });
    const material = select<Pick<SelectMaterialEntity, 'id' | 'name' | 'no' | 'unit'>>(
      t.material_app,
      () => this.chooseMaterial(),
      {
        value: { id: label.materialId, name: label.materialName, no: label.materialNo, unit: label.unit },
        readOnly: isPrinted || this.getArg('isMaterialFixed'),
        send: (chosen) => ({ materialId: chosen?.id, materialName: chosen?.name, materialNo: chosen?.no, unit: chosen?.unit }),
        // The other labels must be of the same material: if one of them has 'A' and 'B' is chosen,
        // the tip appears. Without others this check passes.
        check: (chosen) => this.others.some(({ materialId }) => materialId !== chosen?.id) && t.bucketTip,
        onChange: (chosen) => {
          total.unit = chosen?.unit;
          bound.unit = chosen?.unit;
        },
      },
    );
    return {
      scanned: edit(t.material_info_scan_content, {
        key: 'scanningContent',
        value: label.scanContent,
        readOnly: true,
        absent: isPrinted,
      }),
      material,
      bound,
      total,
      gap: gap(),
      batch: edit(t.material_info_batch_num, { key: 'batchNo', value: label.batchNo, readOnly: isLocked }),
      supplier: edit(t.supplier, { key: 'supplier', value: label.supplier, readOnly: isLocked }),
      remark: edit(t.remarks, { key: 'remark', value: label.remark, readOnly: isLocked, multiline: true }),
    };
  }

  /** Beside the quantity stands how much of the label is bound. */
  private showCount() {
    if (!this.form) return;
    const { charge_have_label, binded, totalMaterial } = S.loaded;
    const { bound, total } = this.form;
    // With 5 bound and a total of 25 this gives '5/25'. An empty total falls back to the label's
    // pageAmount, then to 0.
    const count = `${this.label.bindedCount || 0}/${total.value || this.label.pageAmount || 0}`;
    const words = `${this.isImm ? charge_have_label : binded}/${totalMaterial}`;
    bound.title = this.isUncounted ? this.boundName : `${this.boundName}\n(${words}: ${count})`;
    this.update();
  }

  /** Those of a task are asked for by a word that stands for all of its procedures. */
  private chooseMaterial() {
    const { place } = this;
    // The text 'null' has to follow the spread, so that it replaces a procedure named in the
    // place.
    return goSelectMaterialPage('taskNo' in place ? { ...place, procedureId: 'null' } : place);
  }

  readonly actions: Action[] = [
    { text: S.loaded.save_label, run: () => (this.isPrinted ? this.keepQuantity() : this.register()) },
  ];

  private async keepQuantity() {
    // Nothing is sent for a printed label; the quantity travels back with it.
    if (await this.isComplete()) this.finish({});
    return undefined;
  }
  /** The server has to know a label before it can be bound. */
  private async register() {
    const { isChecked } = this.label;
    const send = (values: FormValues) => MaterialLabelApi.addMaterialLabelForNotSystem({ ...values, isChecked });
    const response = await this.submit((values) => this.send(send(values), { errorMsg: S.loaded.save_failed }));
    if (response?.code !== '1') return undefined; // nothing but a label closes the page; another try does no harm
    const { material, total, batch, supplier, remark } = this.form!;
    // The label keeps its spec while the material is the same; for another material the data of
    // the answer takes its place.
    this.finish({
      spec: material.value?.id === this.label.materialId ? this.label.spec : response.data,
      materialId: material.value?.id,
      materialName: material.value?.name,
      materialNo: material.value?.no,
      unit: material.value?.unit,
      amount: total.value,
      pageAmount: total.value,
      batchNo: batch.value,
      supplier: supplier.value,
      remark: remark.value,
    });
    return undefined;
  }
  /**
   * Puts the quantity into both fields: when the label is edited again, read replaces bindingCount
   * with the server's, while inputBindAmount survives and is preferred by the rows.
   */
  private finish(changes: Partial<MaterialTagEntity>) {
    const { value } = this.form!.bound;
    this.route.close({ ...this.label, ...changes, bindingCount: value, inputBindAmount: value });
  }
}
