/*
 * Runs the form that reports good pieces for several production records. `batches` and the parts
 * in `shares` are parallel lists: place n of one belongs to place n of the other, and `show`
 * replaces both together. Amounts flow both ways: a typed total is divided by `shareOut`, and a
 * typed share is added up by `sumUp`. Saving asks the server to check the amounts first, then
 * sends them with the person and the remarks.
 */
import type { GetBatchDetailsProductionInfoEntity as Batch } from '@/entity/reportWork/ReportEntities';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { currentUser } from '@/page_kit/form/currentUser';
import { FormController } from '@/page_kit/form/FormController';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { goChooseProductionRecordPage } from '@/router/ReportWorkRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type Choice, edit, type EditRow, groups, header, own, select } from '@/ui_kit/DvForm/DvFormEntity';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { BatchCard } from './BatchCard';
import { share } from './share';

const counted = (records: number) => S.loaded.total_count_tiao_format.replace('%s', String(records));
const pieces = { input: 'numeric', formatter: integer() } as const;

/** Reports good pieces of several production records at once: as a total that is shared among them, or one by one. */
export class BatchReportController extends FormController<{ chosenProductionRecordIds?: string }> {
  readonly title = S.loaded.bat_report_work;
  private batches: Batch[] = [];

  private readonly records = select<Choice>(S.loaded.production_record, () => this.chooseRecords(), {
    required: true,
    hint: counted(0),
    missing: S.loaded.choose_production_record_hint,
  });
  private readonly total: EditRow = edit(S.loaded.report_work_qualified_total_number, {
    ...pieces,
    required: true,
    missing: S.loaded.please_input_report_work_total_num,
    tip: S.loaded.bat_report_work_notice,
    onChange: (typed) => this.shareOut(typed),
  });
  private readonly person = select(
    S.loaded.product_user,
    choose.user({
      chooseMode: 'REPORT_WORK',
      ifChooseOnTop: true,
      emptyChooseNeedHint: true,
      emptyChooseHint: S.loaded.choose_production_person_hint,
    }),
    { key: 'personIds', required: true, value: currentUser(), onChange: () => this.countPeople() },
  );
  private readonly remarks = edit(S.loaded.remarks, { key: 'remarks', multiline: true });
  private readonly shares = groups('', [] as ReturnType<BatchReportController['partOf']>[]);

  readonly form = {
    records: this.records,
    detail: header(S.loaded.report_work_detail),
    total: this.total,
    person: this.person,
    remarks: this.remarks,
    shares: this.shares,
  };
  readonly actions: Action[] = [{ text: S.loaded.save_label, done: S.loaded.add_success_text, run: () => this.save() }];

  /**
   * Ids that come with the page are read at once; otherwise the user begins by choosing records.
   */
  override onInit() {
    const ids = this.getArgOrParams('chosenProductionRecordIds');
    if (ids) void this.read(ids);
  }
  /** It has been saved: the page is ready for the next ones. */
  override async reload() {
    this.show([]);
    this.total.value = null;
    this.remarks.value = null;
    this.person.value = currentUser();
    this.countPeople();
    return super.reload();
  }

  private async chooseRecords() {
    const records = await goChooseProductionRecordPage({ isMultiChoose: true });
    // Entries without an id are dropped, and the others are joined with commas, as in "12,15",
    // which is the form `read` takes.
    if (records) await this.read(records.flatMap(({ productionRecordId }) => productionRecordId || []).join());
    // `read` has already set the row through `show`, so there is no choice to hand back here.
    return undefined;
  }
  private async read(ids: string) {
    // Without ids nothing is asked, and the list becomes empty.
    const answer = ids ? await lookUp(this, ReportWorkApi.getBatchDetailsProductionInfo(ids)) : { data: [] };
    // Without an answer the records and the typed amounts stay as they are.
    if (!answer) return;
    // What was typed for a record stays with it.
    const typed = new Map(this.batches.map((batch, place) => [batch.productionRecordId, this.shares.value[place]!.count.value]));
    // `typed` has to be filled before this call, because `show` puts new, empty parts in place of
    // those that hold the amounts.
    this.show(answer.data ?? []);
    for (const [place, { count }] of this.shares.value.entries()) {
      count.value = typed.get(this.batches[place]!.productionRecordId) ?? null;
    }
    // The total follows the shares that were kept: records that have just been added count for
    // nothing until an amount is typed.
    this.sumUp();
    this.update();
  }
  /**
   * By default each record gets a new part. `remove` passes the parts that are left instead, so
   * that their amounts survive.
   */
  private show(batches: Batch[], shares = batches.map((batch) => this.partOf(batch))) {
    this.batches = batches;
    this.shares.value = shares;
    const id = batches.map(({ productionRecordId }) => productionRecordId).join();
    // Two records with the ids 12 and 15 give the id "12,15" and a name that counts 2. An empty
    // list gives null, not a choice with an empty id.
    this.records.value = id ? { id, name: counted(batches.length) } : null;
  }

  private partOf(batch: Batch) {
    return {
      facts: own(() => <BatchCard batch={batch} onRemove={() => this.remove(batch)} />),
      count: edit(S.loaded.report_work_qualified_number, {
        ...pieces,
        hint: S.loaded.please_input_count_hint,
        onChange: () => this.sumUp(),
      }),
    };
  }
  private remove(batch: Batch) {
    // The card holds the very object that is in `batches`, so it is found by identity. Its place
    // then serves to filter both lists alike, which keeps them parallel.
    const gone = this.batches.indexOf(batch);
    const isLeft = (_: unknown, place: number) => place !== gone;
    this.show(this.batches.filter(isLeft), this.shares.value.filter(isLeft));
    this.sumUp();
    this.update();
  }

  /** Where their names take too much room, it says how many there are. */
  private countPeople() {
    const names = this.person.value?.name ?? '';
    const count = names.split(',').length;
    // Three names of six letters make 20 characters with their commas, so the count 3 appears. Two
    // names of five letters make 11, and no count is shown.
    this.person.unit = names.length >= 15 && count > 1 ? S.loaded.total_person_format_label.replace('%s', String(count)) : null;
  }

  /**
   * With 30 and 50 remaining, a total of 100 becomes 30 and 70, as the last record takes the rest.
   * A remainder that is missing or no number counts as 0.
   */
  private shareOut(typed: string | null) {
    const counts = share(
      Number(typed),
      this.batches.map(({ remainderNum }) => Number(remainderNum) || 0),
    );
    // An emptied total empties the shares, too, whereas a typed 0 writes "0" into each.
    for (const [place, { count }] of this.shares.value.entries()) count.value = typed ? String(counts[place]) : null;
  }
  private sumUp() {
    // Empty shares are left out, but "0" is kept because it is a text with content. So "30",
    // nothing and "20" give "50", and the total is empty only when all the shares are.
    const typed = this.shares.value.flatMap(({ count }) => count.value || []);
    this.total.value = typed.length ? String(typed.reduce((sum, count) => sum + Number(count), 0)) : null;
  }

  private save() {
    return this.submit(async (values) => {
      // An empty share goes out as null, which keeps it distinct from a typed 0.
      const counts = this.shares.value.map(({ count }) => (count.value ? Number(count.value) : null));
      const asked = this.batches.map(({ productionRecordId, shotNum, remainderNum, sortCode }, place) => ({
        productionRecordId,
        shotNum,
        remainderNum,
        sortCode,
        qtyNum: counts[place],
      }));
      const data = (await lookUp(this, ReportWorkApi.checkBatchProductReportDetail(JSON.stringify(asked))))?.data;
      if (!data) return undefined;
      // When the check does not pass, the server's own text is put to the user, who may still go
      // on. Refusing ends here, before anything is saved.
      if (!data.isCheck && !(await DvDialog.showConfirmDialog(data.remindText ?? ''))) return undefined;
      // The check needed the quantities of each record as well; for saving, the id and the
      // reported amount are enough.
      const reportData = asked.map(({ productionRecordId, qtyNum }) => ({ productionRecordId, qtyNum }));
      return this.send(ReportWorkApi.addReportingWorkBatch({ ...values, reportData: JSON.stringify(reportData) }));
    });
  }
}
