/*
 * Shows one record of defective products and lets it be corrected or deleted. The record is read
 * first and the whole form is built from it, read-only. The menu then switches to editing, and
 * saving leads back to reading the record again, so the page shows what the server has stored.
 * Which rows appear depends on the account's mode, on whether the products are weighed and on
 * whether the record has a product code.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { AccountUtils } from '@/account/AccountUtils';
import type { DefectiveDetailModel } from '@/entity/defect/DefectiveDetailModel';
import { DefectApi } from '@/network/api/DefectApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { piecesIn, weightOf } from '@/page_kit/amount/weighing';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose, untilNow } from '@/page_kit/form/choose';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { codeRow } from '@/page_kit/form/codeRow';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import type { CncDysDetailsArgs, DefectiveDetailArgs } from '@/router/DefectRoute';
import { choiceOf, edit, number, pictures, type Rows, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/**
 * The custom fields are left out because `fact` puts the value straight into a text row.
 */
type TextKey = Exclude<keyof DefectiveDetailModel, 'customs'>;

/** Some defective products, to read, to correct and to delete. */
export class DefectDetailController extends FormController<DefectiveDetailArgs & CncDysDetailsArgs> {
  readonly title = S.loaded.reject_detail;
  override readonly rights = new Rights(this, 'quality');
  override readOnly = true;
  /**
   * Undefined until the record has arrived; the menu relies on this to offer nothing before then.
   */
  override form?: Rows;
  private readonly rejectsId = this.getArgOrParams('rejectsId') ?? '';
  /** The plant weighs its defective products. */
  private readonly weighs = this.getArg('isNumber') === false;
  private readonly customs = new CustomFields(this, 'defectiveCustomColumn');
  private readonly shifts = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts));
  private record?: DefectiveDetailModel;

  override onInit() {
    void this.read();
  }

  /**
   * Empty while loading and while editing, so a record cannot be deleted in the middle of a
   * correction. A true isDeleteAndEdit hides both entries for good.
   */
  override get menu(): Action[] {
    if (!this.form || !this.readOnly || this.getArg('isDeleteAndEdit')) return [];
    return [
      { text: S.loaded.edit, icon: editIcon, right: 'edit', does: () => this.begin() },
      {
        text: S.loaded.delete,
        icon: deleteIcon,
        right: 'delete',
        question: S.loaded.delete_determine,
        done: S.loaded.delete_success,
        closes: true,
        run: () => this.send(DefectApi.deleteBadRecord(this.rejectsId)),
      },
    ];
  }
  /**
   * The counterpart of the menu: the save button exists only while editing.
   */
  get actions(): Action[] {
    return this.readOnly ? [] : [{ text: S.loaded.save_label, done: S.loaded.save_success, run: () => this.save() }];
  }

  /** It has been saved. */
  override reload() {
    // Set before reading, so that the page is no longer editable even if the read fails.
    this.readOnly = true;
    return this.read();
  }

  /**
   * If nothing comes back, the old form stays as it is and the result is false. Otherwise the form
   * is built anew, which drops whatever was typed into the old rows.
   */
  private async read() {
    const record = await this.load(DefectApi.qualityDetails(this.rejectsId));
    if (!record) return false;
    this.record = record;
    this.form = this.rowsOf(record);
    this.customs.show(record.customs);
    this.update();
    return true;
  }

  private begin() {
    this.readOnly = false;
    // The record is certain to be there: the menu offers this only once `form` is set, and read
    // sets the record before it.
    const { customs, taskNo } = this.record!;
    if (AccountUtils.isImmMode()) {
      // The custom fields have a read-only state of their own, which has to be lifted separately.
      // They are loaded with the stored values and may quote the record's task.
      this.customs.readOnly = false;
      void this.customs.load(customs);
      void this.customs.quote({ taskNo });
    }
    this.update();
  }

  private save() {
    // Weighing needs isNumber to be exactly false, so a page opened without that argument sends
    // '0'.
    const mode = { entryMode: this.weighs ? '1' : '0', recordId: this.rejectsId };
    return this.submit((values) => this.send(DefectApi.editBadProductDetail({ ...values, ...mode })));
  }

  private rowsOf(record: DefectiveDetailModel): Rows {
    const t = S.loaded;
    const reason = chooseReason(this);
    // A row that cannot be changed. The key is the field's name unless the server expects another
    // one: machineName is sent as macName.
    const fact = (title: string, name: TextKey, key: string = name) => edit(title, { key, value: record[name], readOnly: true });
    // The weight of a piece is taken out of the figures so that it can stand above the reason.
    const { piece, ...figures } = this.figures(record);
    return {
      machine: fact(AccountUtils.isAssembleMode() ? t.produce_name : t.mac_name, 'machineName', 'macName'),
      plan: fact(t.plan_no, 'planNo'),
      product: fact(t.product_name, 'productName'),
      ...(AccountUtils.isCncMode() && { kind: edit(t.work_order_type_label, { key: 'processType', value: record.processType }) }),
      ...(!AccountUtils.isImmMode() && { step: fact(t.procedure_name, 'procedureName', 'processName') }),
      ...(piece && { piece }),
      reason: select(t.bad_reason, () => reason(), {
        key: 'badReasonId',
        required: true,
        value: storedChoice(record.rejectsReason, record.rejectsReasonId),
      }),
      // An assembly line may know its products one by one.
      ...(record.uniqueProductCode
        ? {
            code: codeRow(this, t.product_unique_code, {
              key: 'uniqueProductCode',
              required: true,
              value: record.uniqueProductCode,
            }),
          }
        : figures),
      day: select(t.produce_date, choose.day(untilNow), {
        key: 'productionDate',
        required: true,
        value: choiceOf(record.productDate),
      }),
      shift: select(t.quality_shift, choose.option(this.shifts), {
        key: 'shiftId',
        required: Boolean(record.uniqueProductCode),
        value: storedChoice(record.shift, record.shiftId),
      }),
      person: fact(t.enteredBy, 'personInCharge'),
      time: fact(t.entry_time, 'entryTime'),
      note: edit(t.remarks, { key: 'note', value: record.remarks, multiline: true }),
      pictures: pictures(t.picture, 'mainStation', {
        key: 'imgs',
        hideCount: true,
        value: BoxUploadUtil.stored(record.rejectsImgs),
      }),
      customs: this.customs,
    };
  }

  /** How many there are, and where they are weighed, how heavy: weight and pieces follow one another. */
  private figures({ rejectsNumber, defectiveWeight, productWeight }: DefectiveDetailModel): Rows {
    const { quality_bad_number, product_unit, product_weight, kg } = S.loaded;
    if (AccountUtils.isCncMode()) {
      // A number that is missing or unreadable is shown as 0.
      return { pieces: number(quality_bad_number, { key: 'badNumber', max: 999_999_999, value: Number(rejectsNumber) || 0 }) };
    }
    // If no count can be worked out, say because the weight of a piece is missing, the present one
    // stays. `pieces` and `piece` are declared below, which works because this runs only on a
    // change.
    const reckonPieces = () => {
      if (weight.value) pieces.value = piecesIn(weight.value, piece.value) ?? pieces.value;
    };
    // The other direction: a typed count sets the total weight and leaves the weight of a piece
    // alone. An emptied field changes nothing.
    const reckonWeight = (typed: string | null) => {
      if (typed) weight.value = weightOf(typed, piece.value) ?? weight.value;
    };
    // Shared by both weights, so a change to either one recalculates the count.
    const figure = { input: 'decimal', formatter: decimal(), onChange: reckonPieces } as const;
    const piece = edit(product_weight, { ...figure, key: 'productWeight', unit: 'g', value: productWeight });
    const weight = edit(quality_bad_number, { ...figure, key: 'defectiveWeight', unit: kg, value: defectiveWeight });
    const pieces = edit(quality_bad_number, {
      key: 'badNumber',
      required: true,
      unit: product_unit,
      input: 'numeric',
      formatter: integer(),
      value: rejectsNumber,
      onChange: reckonWeight,
    });
    // A plant that only counts sees just the pieces. The two weights still exist for the
    // calculation but are not part of the form.
    return this.weighs ? { piece, weight, pieces } : { pieces };
  }
}
