/*
 * Runs the form for reporting on a task without a production record. Day, shift and task are
 * chosen once, and `place` copies them into each part of the report when it is sent. `known` reads
 * about the task whenever another is chosen, and the shifts are fetched when the page opens. After
 * saving, `reload` clears the task and the parts, while the day and the shift remain for the next
 * report.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo, toDay } from '@/core_kit/dates';
import { flagOrFalse } from '@/core_kit/json/entity';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { proposeNow } from '@/page_kit/form/proposeNow';
import { S } from '@/resources/S';
import { PushType } from '@/router/ChooseRoute';
import type { ReportWorkNoRecordArgs } from '@/router/ReportWorkRoute';
import { type Choice, choiceOf, groups, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { agreesToReport } from '../agreesToReport';
import { ReportedTask } from '../ReportedTask';
import { type ReportPart, reportPart, writePart } from '../reportPart';

/** Reports on a task where no production was recorded. The page stays for the next report. */
export class NoRecordReportController extends FormController<ReportWorkNoRecordArgs> {
  readonly title = S.loaded.no_record_report_label;
  private readonly mode = this.getArgOrParams('mode') ?? '0';
  private readonly taskNo = this.getArgOrParams('taskNo') ?? null;
  private readonly productName = this.getArg('productName') ?? null; // a link could name another one's
  private readonly isTaskScan = this.getArgOrParams('isTaskScan', flagOrFalse) ?? false;
  private shifts: Choice[] = [];

  private readonly date = select(
    S.loaded.time_label,
    choose.day(() => ({ min: daysAgo(365), max: new Date() })),
    { required: true, missing: S.loaded.please_choose_time_label },
  );
  private readonly shift = select(
    S.loaded.shift_label,
    async (row) => {
      // The row can be tapped before the shifts have arrived. It then waits for the open
      // questions, as the list to choose from would be empty.
      if (!this.shifts.length) await untilBack(this.questions.settled());
      // Closing the list without a choice keeps the present shift.
      return (await choose.entry(this.shifts)()) ?? row.value ?? undefined;
    },
    {
      required: true,
      missing: S.loaded.shift_hint_text,
    },
  );
  /**
   * `reports` is passed as a function because that field is declared further down and has no value
   * yet when this line runs.
   */
  private readonly known = new ReportedTask(this, () => this.reports.value);
  private readonly task = select<Choice>(S.loaded.remake_taskNo, () => this.chooseTask(), {
    required: true,
    onChange: (task) => this.known.read(task?.id ?? null),
    isUnsettled: () => this.known.hasFailed,
    missing: S.loaded.please_choose_task_hint,
    value: choiceOf(this.productName ?? this.taskNo, this.taskNo),
    readOnly: Boolean(this.isTaskScan && this.taskNo && this.productName),
  });
  private readonly reports = groups('', [] as ReportPart[], {
    nameOf: () => S.loaded.report_work_detail,
    // `place` is read at the time of sending, so a day, shift or task that was changed after the
    // parts were filled in still applies to all of them.
    send: (parts) => ({ reportData: parts.map((part) => ({ ...this.place, ...writePart(part) })) }),
  });

  readonly form = { date: this.date, shift: this.shift, task: this.task, reports: this.reports };
  readonly actions: Action[] = [{ text: S.loaded.save_label, run: () => this.save() }];

  override onInit() {
    proposeNow(this, this.date, toDay);
    this.reports.value = [this.newPart()];
    // The task's product may be known only after this reading, so the row gets its name
    // afterwards.
    void this.known.read(this.taskNo).then(() => this.nameTask());
    void this.questions.ask('shifts', DropDownApi.getNormalDropdownOption(DropType.shifts), (shifts) => {
      this.shifts = shifts.map(({ titleId: id, title: name }) => ({ id, name }));
      const tour = this.isTaskScan ? this.getArgOrParams('tour') : null;
      // With the shifts 1 and 2, a scanned `tour` of "2" suggests the second. Without a `tour` the
      // first one fits, and one that is not in the list suggests none.
      suggest(this.shift, this.shifts.find(({ id }) => !tour || id === tour) ?? null);
      this.update();
    });
  }
  /** It has been saved: the day and the shift stay. */
  override async reload() {
    this.task.value = null;
    // A task that came from a scan may have been fixed; the next report needs a free choice.
    this.task.readOnly = false;
    void this.known.read(null);
    this.reports.value = [this.newPart()];
    return super.reload();
  }

  private nameTask() {
    const { value } = this.task;
    const { productName } = this.known;
    // The name is left alone when the page was given one, when none was found, or when the user
    // has picked another task while the reading was under way.
    if (this.productName || !productName || value?.id !== this.taskNo) return;
    this.task.value = { id: this.taskNo, name: productName };
    this.update();
  }

  private newPart() {
    // The task is passed as a function, so that a part sees the one chosen at the moment and not
    // the one from when the part was made.
    return reportPart(this, { mode: this.mode, taskNo: () => this.task.value?.id ?? null });
  }
  /** Tasks are told apart by their products. */
  private async chooseTask() {
    const task = await choose.task({ pushType: PushType.defective })();
    return task && { id: task.id, name: task.productName ?? task.name };
  }
  private get place() {
    return { date: this.date.value?.name, shiftId: this.shift.value?.id, taskNo: this.task.value?.id };
  }

  private save() {
    return this.submit(async ({ reportData }) => {
      const form = { reportData, entryMode: this.mode };
      // In IMM mode this question is skipped. In the others, `agreesToReport` must give its
      // consent, or nothing is sent.
      const isSure = AccountUtils.isImmMode() || (await agreesToReport(this, { ...form, taskNo: this.task.value?.id }));
      return isSure ? this.send(ReportWorkApi.addNoRecordReportWork(form)) : undefined;
    });
  }
}
