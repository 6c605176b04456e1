/*
 * Shows one report of work and lets it be corrected, checked, checked back or deleted, depending
 * on the kind of plant, the report's state and the user's rights. Reading fetches the record,
 * builds the form from it and keeps a text copy of the collected values. Checking compares the
 * form with that copy, so that unsaved corrections are saved before the verdict is sent. The
 * record and the read-only flag are shared by the menu, the buttons and the saving, so both must
 * be up to date before the page is drawn again.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { GetEmploymentRecordsDetailsEntity as Report } from '@/entity/reportWork/ReportEntities';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { sendAnswer, sendText } from '@/page_kit/action/sendAnswer';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { ReportWorkDetailArgs } from '@/router/ReportWorkRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, edit, type EditRow, type Rows, section } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { reportPart, writePart } from '../reportPart';

const checked = '1';

/** What somebody has reported: to read, to correct as long as nobody has checked it, and to check. */
export class ReportDetailController extends FormController<ReportWorkDetailArgs> {
  readonly title = S.loaded.report_work_detail_label;
  override readonly rights = new Rights(this, 'reportWork');
  private readonly recordId = this.getArgOrParams('recordId') ?? '';
  private record?: Report;
  private price?: EditRow;
  /** The form as the server knows it. */
  private savedText?: string;
  override form?: Rows;
  /** Moulding plants are asked to edit a report; in the others it lies open. */
  private readonly isImm = AccountUtils.isImmMode();
  override readOnly = this.isImm;

  override onInit() {
    void this.read();
  }
  /** It has been saved. */
  override async reload() {
    // Outside moulding plants saving ends the visit, and the page closes with true as its result.
    // A moulding plant stays on the page, which goes back to reading and fetches the report anew.
    if (!this.isImm) {
      this.route.close(true);
      return true;
    }
    this.readOnly = true;
    return this.read();
  }
  /** A refusal is no reason to leave. */
  override lookAgain() {
    // Reading again rebuilds the whole form, so it is done only while nothing can be typed. With
    // the form open, the inherited way is taken instead.
    return this.readOnly ? this.read() : super.lookAgain();
  }

  private get isChecked() {
    return this.record?.checkStatus === checked;
  }

  override get menu(): Action[] {
    // Outside moulding plants checking sits here, because the buttons below are taken by deleting
    // and saving. In moulding plants it is the other way round: only deleting is here, and only
    // for an unchecked report that is not being edited.
    const { record, isChecked, isImm, readOnly, rights } = this;
    if (!record) return [];
    if (!isImm) return [isChecked ? this.recheck : this.check];
    return !isChecked && readOnly && rights.granted.has('delete') ? [this.remove] : [];
  }
  get actions(): Action[] {
    const { record, isChecked, isImm, readOnly, rights } = this;
    if (!record) return [];
    const save: Action = { text: S.loaded.save_label, done: S.loaded.save_success, run: () => this.save() };
    // The form lies open here until the report is checked; from then on there is no button, and
    // only the menu can take the check back.
    if (!isImm)
      return isChecked
        ? []
        : [
            { ...this.remove, color: 'lineGrey' },
            { ...save, right: 'edit' },
          ];
    if (!readOnly) return [save];
    const mayCheck = rights.granted.has('check');
    if (isChecked) return mayCheck ? [this.recheck] : [];
    // An unchecked report in a moulding plant, read-only: who may check gets edit and check, the
    // reporter without that right gets edit alone, and others get nothing. While editing, saving
    // is the one button.
    const isOwn = record.reportPersonId === AccountUtils.getUserId();
    const begin: Action = { text: S.loaded.edit, color: mayCheck ? 'lineGrey' : undefined, does: () => this.begin() };
    return mayCheck ? [begin, this.check] : isOwn ? [begin] : [];
  }

  private readonly check: Action = {
    text: S.loaded.check_label,
    right: 'check',
    closes: true,
    done: S.loaded.check_success_hint,
    run: async () => {
      const { check_label, fix_no_pass, pass_text, input_pass_or_not_pass_reason_hint: hint } = S.loaded;
      // An incomplete correction stops here, before the dialog asks for a verdict that could not
      // be sent. An unchanged form skips the test of completeness.
      if ((await this.hasChanged()) && !(await this.isComplete())) return undefined;
      return sendAnswer(
        (accept) => DvDialog.showDecisionDialog(check_label, [fix_no_pass, pass_text], { hint, multiline: true, accept }),
        async ({ button, text }) => {
          // The save has to succeed first: with a code other than "1" its answer is returned and
          // no verdict goes out, so nobody checks figures that the server does not have.
          if (await this.hasChanged()) {
            const saved = await this.save(); // what is checked is what stands there
            if (saved?.code !== '1') return saved;
          }
          // The buttons are listed as not passed, then passed, so index 1 means passed. Changing
          // their order would turn the verdict round.
          return this.send(ReportWorkApi.reportToWorkCheck(this.recordId, button === 1, text));
        },
      );
    },
  };
  private readonly recheck: Action = {
    text: S.loaded.reverse_check_label,
    right: 'check',
    closes: true,
    done: S.loaded.reverse_check_success_hint,
    run: () => {
      const { reverse_check_label, input_reverse_check_reason_hint: hint } = S.loaded;
      return sendText(reverse_check_label, { hint, multiline: true }, (reason) =>
        this.send(ReportWorkApi.reportToWorkCounterAudit(this.recordId, reason)),
      );
    },
  };
  private readonly remove: Action = {
    text: S.loaded.delete,
    right: 'delete',
    closes: true,
    done: S.loaded.delete_success,
    run: async () => {
      const { no_permission_delete_other_user_data_hint, delete_determine } = S.loaded;
      // The record itself says whether this user may delete it, apart from the right that the
      // action names. Without that permission a hint is shown and nothing is sent, just as when
      // the question is declined.
      if (!this.record?.isDeletePermissions) return void DvToast.showNormal(no_permission_delete_other_user_data_hint);
      const isSure = await DvDialog.showConfirmDialog(delete_determine);
      return isSure ? this.send(ReportWorkApi.deleteEntryRecord(this.recordId)) : undefined;
    },
  };

  private async read() {
    // When no record comes, the form and the record stay as they were, and false tells the caller
    // so.
    const record = await this.load(ReportWorkApi.getEmploymentRecordsDetails(this.recordId));
    if (!record) return false;
    this.record = record;
    // Moulding plants are left out because there the flag follows the edit button, not the state
    // of the report.
    if (!this.isImm) this.readOnly = this.isChecked;
    this.form = this.rowsOf(record);
    this.update();
    // The copy must be taken from the form just built, and in the same way as later comparisons.
    // Comparing with the raw record would report changes where only the notation differs.
    this.savedText = await this.textOfForm();
    return true;
  }
  private async textOfForm() {
    return JSON.stringify(await this.collect());
  }
  private async hasChanged() {
    // A read-only form counts as unchanged without being collected.
    return !this.readOnly && (await this.textOfForm()) !== this.savedText;
  }
  private begin() {
    this.readOnly = false;
    this.update();
  }

  private save() {
    return this.submit(({ customs, ...values }) => {
      // The form's rows are turned into the server's figures here. The plant's own fields are
      // split off beforehand, since they travel separately as custom, with an empty list as the
      // default.
      const { qtyEligible, qtyDefectiveProducts, badData } = writePart(values) as Record<string, number | null>;
      // The order of the spread matters. The step from the record is a default that a step chosen
      // in the form replaces, while the names below the spread win over the form: a missing good
      // quantity becomes 0. The wage is taken from the row only if the user touched it, because
      // the row may show a rounded figure or the slice wage; otherwise the record's own value goes
      // back unchanged.
      return this.send(
        ReportWorkApi.editReportingWork({
          processId: this.record!.procedureId, // only assembly plants choose it
          processName: this.record!.procedureName,
          ...values, // also the weights or boxes that the pieces were reckoned from
          qtyEligible: qtyEligible ?? 0,
          qtyDefectiveProducts,
          badData: JSON.stringify(badData),
          productionRecordId: this.record!.productionRecordId,
          recordId: this.recordId,
          entryMode: this.record!.entryMode,
          pieceWage: this.price?.touched ? this.price.value : this.record!.pieceWage,
          custom: customs ?? '[]',
        }),
      );
    });
  }

  private rowsOf(record: Report): Rows {
    const t = S.loaded;
    const { productionRecordMac, productionRecordShifts, productName, planNo } = record;
    // Empty parts keep their slash, so that each place keeps its meaning: machine A3 and product
    // Cap without shift and plan give "A3//Cap/".
    const place = [productionRecordMac, productionRecordShifts, productName, planNo].map((text) => text ?? '').join('/');
    const price = this.priceRow(record);
    // The row is kept as a field because saving has to know whether it was touched.
    this.price = price;
    const facts = {
      date: detail(t.produce_date, record.produceDate),
      no: detail(t.product_no, record.productNo),
      spec: detail(t.type_spec, record.spec),
      mould: detail(t.mold_name, record.mouldName),
      mouldNo: detail(t.mold_no, record.mouldNo),
    };
    // Product facts are added for moulding plants only, folded up at first. The rows about
    // reporter and checker are left out in CNC plants. A mode handed over by the opening page goes
    // before the one in the record.
    return {
      place: detail(t.production_record, place),
      ...(this.isImm && { facts: section(t.product_info, facts, { open: false }) }),
      ...reportPart(this, {
        mode: this.getArgOrParams('mode') ?? record.entryMode,
        taskNo: () => record.taskNo,
        report: record,
        more: { price },
      }),
      ...(!AccountUtils.isCncMode() && {
        reporter: detail(t.report_of_work_person, record.reportPerson),
        reported: detail(t.report_of_work_date, record.reportDate),
        checker: detail(t.check_person_text, record.examPerson),
        checked: detail(t.check_time, record.examDate),
      }),
    };
  }

  /** What a piece is worth is for those who check. */
  private priceRow({ slicePieceWage, pieceWage }: Report) {
    // Numbers are cut to six decimals and lose trailing zeros: "1.500000" becomes "1.5" and
    // "0.12345678" becomes "0.123457". Text that is no number, and an empty value, pass through as
    // they are.
    const price = pieceWage && !Number.isNaN(Number(pieceWage)) ? String(Number(Number(pieceWage).toFixed(6))) : pieceWage;
    return edit(S.loaded.count_unit_price_label, {
      input: 'decimal',
      formatter: decimal(9, 6),
      unit: slicePieceWage ? null : S.loaded.price_unit,
      value: slicePieceWage || price,
      readOnly: Boolean(slicePieceWage),
      // Read whenever the row is drawn, not once, so that rights which arrive later still count.
      hidden: () => !this.rights.granted.has('check'),
    });
  }
}
