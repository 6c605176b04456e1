/*
 * Runs the form for entering defective products, in three shapes: by count, by weight, or for an
 * assembly line by product code or count. The route name and the account's mode settle the shape
 * once, when the controller is built, and rows that do not belong to it are marked absent. The
 * chosen tasks drive the rest: a change looks up the procedure steps or the product weight of the
 * first task, and the weight in turn recalculates the defect lines. On saving, the form's values
 * are gathered by submit and sent together with a mark for the kind of entry.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { toDay } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import { TaskModel } from '@/entity/task/TaskModel';
import { DefectApi } from '@/network/api/DefectApi';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { Action } from '@/page_kit/action/Action';
import { weighAnew, weighLine, type WeighedLine } from '@/page_kit/amount/weighLine';
import { choose, several, type Several, untilNow } from '@/page_kit/form/choose';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { Following } from '@/page_kit/form/Following';
import { FormController } from '@/page_kit/form/FormController';
import { suggestShift } from '@/page_kit/form/suggestShift';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { S } from '@/resources/S';
import { goSelectTaskPage, OfferedTasks, PushType } from '@/router/ChooseRoute';
import type { AddDefectiveArgs } from '@/router/DefectRoute';
import { choiceOf, clear, edit, lines, own, pictures, radio, type Rows, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { ChosenTasks } from './ChosenTasks';

/**
 * One element of the route's taskJson, so tasks handed over by another page and tasks picked here
 * have the same shape.
 */
export type DefectTask = AddDefectiveArgs['taskJson'][number];

/**
 * These two are the ids sent as inputMode, and setWay compares with them.
 */
const byCode = '1';
const byQuantity = '0';

/** Enters defective products: how many there are of each kind, how heavy they are, or the code of each. */
export class AddDefectController extends FormController<AddDefectiveArgs> {
  readonly title = S.loaded.defective_product_entry;
  /**
   * The weight page and the count page share this controller; the name of the route tells them
   * apart.
   */
  private readonly weighs = this.route.name.startsWith('/AddDefectiveWeightPage');
  private readonly isAssembly = AccountUtils.isAssembleMode();
  private readonly shifts = optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.shifts));

  /**
   * Holds all chosen tasks as a single value, made by together; the tasks themselves are in its
   * `all`.
   */
  private readonly tasks = select<Several<DefectTask & { id: string | null; name: string | null }>>(
    S.loaded.remake_taskNo,
    () => this.chooseTasks(),
    {
      key: 'taskNo',
      required: true,
      missing: S.loaded.public_choose_hint(S.loaded.remake_taskNo),
      // This and isUnsettled must stay functions: `steps` and `made` are fields further down and
      // do not exist yet while this one is set up.
      onChange: () => this.tasksChanged(),
      isUnsettled: (): boolean => this.steps.hasFailed || this.made.hasFailed,
    },
  );
  private readonly step = select(S.loaded.procedure_name, () => this.chooseStep(), {
    key: 'processId',
    required: true,
    missing: S.loaded.process_nameNil,
    absent: !this.isAssembly,
  });
  /**
   * Starts with codes, in line with the content that `defects` begins with on an assembly line.
   */
  private readonly way = radio(
    S.loaded.remake_inputMode,
    [
      { id: byCode, name: S.loaded.scan_code },
      { id: byQuantity, name: S.loaded.please_input_count_hint },
    ],
    { key: 'inputMode', value: byCode, required: true, absent: !this.isAssembly, onChange: (way) => this.setWay(way) },
  );
  private readonly weight = edit(S.loaded.product_weight, {
    key: 'productWeight',
    unit: 'g',
    input: 'decimal',
    formatter: decimal(),
    required: true,
    absent: !this.weighs,
    // A new weight per piece makes what was worked out for the lines outdated.
    onChange: () => this.reckonAll(),
  });
  /**
   * `content` decides what a line asks for, and faultOf and defectOf read it again later. On an
   * assembly line setWay switches it; elsewhere it stays as set here.
   */
  private readonly defects = lines<WeighedLine>(S.loaded.defective_goods_detail_label, {
    content: this.isAssembly ? 'code' : this.weighs ? 'weight' : 'quantity',
    required: true,
    missing: S.loaded.quantity_numNil,
    unchosen: S.loaded.please_choose_bad_reason,
    choose: () => this.chooseReason(),
    scan: () => ScanCodeUtils.scanText({ asPrinted: true }),
    check: (all) => this.faultOf(all),
    onLineChange: (line) => this.weighs && weighLine(line, this.weight.value),
    // The lines are sent as a list under badData, not under a key of their own.
    send: (all) => ({ badData: all.map((line) => this.defectOf(line)) }),
  });
  private readonly day = select(S.loaded.produce_date, choose.day(untilNow), {
    key: 'reportDate',
    value: choiceOf(toDay(new Date())),
  });
  private readonly shift = select(S.loaded.shift_label, choose.option(this.shifts), { key: 'shift' });
  private readonly customs = new CustomFields(this, 'defectiveCustomColumn');

  /**
   * The rows appear in this order. The list of chosen tasks is left out on an assembly line, which
   * takes only one task.
   */
  readonly form: Rows = {
    tasks: this.tasks,
    chosen: own(() => !this.isAssembly && <ChosenTasks tasks={this.chosen} onRemove={(task) => this.remove(task)} />),
    step: this.step,
    way: this.way,
    weight: this.weight,
    defects: this.defects,
    day: this.day,
    shift: this.shift,
    remarks: edit(S.loaded.remarks, { key: 'remarks', multiline: true }),
    pictures: pictures(S.loaded.picture, 'mainStation', { key: 'newImages' }),
    ...(AccountUtils.isImmMode() && { customs: this.customs }),
  };

  /**
   * An assembly line chooses by the button whether the products go to repair ('1') or not ('0');
   * other plants have one plain save.
   */
  readonly actions: Action[] = this.isAssembly
    ? [
        { text: S.loaded.submit_and_repair, color: 'lineBlue', ...this.saving('1') },
        { text: S.loaded.renovate_submit, ...this.saving('0') },
      ]
    : [{ text: S.loaded.save_label, ...this.saving() }];

  /**
   * An assembly line takes only the first of the tasks handed over. The lookups that depend on the
   * tasks are started by hand after the value is set, as remove does too.
   */
  override onInit() {
    if (AccountUtils.isImmMode()) void this.customs.load();
    const given = this.getArg('taskJson') ?? [];
    this.tasks.value = this.together(this.isAssembly ? given.slice(0, 1) : given);
    this.tasksChanged();
    void suggestShift(this, this.shift, this.day);
  }

  private get chosen() {
    return this.tasks.value?.all ?? [];
  }

  /**
   * The tasks already chosen are passed along so that the picker can mark them. Leaving the picker
   * without a task gives undefined instead of an empty choice.
   */
  private async chooseTasks() {
    const tasks = await goSelectTaskPage({
      pushType: AccountUtils.isImmMode() ? PushType.recentDefective : PushType.defective,
      status: OfferedTasks.inProduction,
      isMoreSelect: !this.isAssembly,
      selectTaskNos: this.chosen.map((task) => TaskModel.read(task)),
      machineId: this.getArgOrParams('machineId') ?? '',
    });
    return (tasks && this.together(tasks)) ?? undefined;
  }
  /**
   * Compares objects, not task numbers, so `task` must come from `chosen`. Taking out the last one
   * leaves the value null, and the lookups then follow no task.
   */
  private remove(task: DefectTask) {
    this.tasks.value = this.together(this.chosen.filter((other) => other !== task));
    this.tasksChanged();
    this.update();
  }

  /** Tasks as one value. */
  private together(tasks: DefectTask[]) {
    const [first] = tasks;
    // Null stands for no choice, so that the required row counts as empty.
    if (!first) return null;
    const count = S.loaded.total_count_tiao_format.replace('%s', String(tasks.length));
    const name = this.isAssembly ? `${first.planNo ?? ''} | ${first.productName ?? ''}` : count;
    // The name comes after the spread and so wins over one from several: the count for most
    // plants, plan and product on an assembly line. Each task takes its number as id and name.
    return { ...several(tasks.map((task) => ({ ...task, id: task.taskNo, name: task.taskNo }))), name };
  }
  /**
   * With several tasks only the first one counts for the lookups, so its product weight is
   * suggested for all of them.
   */
  private tasksChanged() {
    const [first, ...more] = this.chosen;
    // The plant's own fields may quote a task, but not several.
    if (AccountUtils.isImmMode()) void this.customs.quote(first && !more.length ? { taskNo: first.taskNo } : null);
    if (this.isAssembly) void this.steps.follow(first?.taskNo);
    if (this.weighs) void this.made.follow(first?.taskNo);
  }

  private readonly steps = new Following(this, {
    rows: () => [this.step],
    ask: DefectApi.getProcessListByTaskNo,
    // A single step needs no choice.
    take: ([only, ...others]) => only && !others.length && suggest(this.step, only),
  });
  /**
   * Asks for the steps again when the row is tapped, so a failed lookup in `steps` does not block
   * the choice. Without a task it only shows a hint and returns undefined.
   */
  private readonly chooseStep = async () => {
    const [task] = this.chosen;
    if (!task) return void DvToast.showNormal(S.loaded.please_choose_task_hint);
    return choose.entry(() => this.send(DefectApi.getProcessListByTaskNo(task.taskNo)))();
  };

  private readonly reason = chooseReason(this);
  private async chooseReason() {
    // On an assembly line the step comes first; without it the list of reasons does not open.
    if (this.isAssembly && !this.step.value) return void DvToast.showNormal(S.loaded.please_choose_procedure_hint);
    return this.reason();
  }

  /**
   * Lines entered one way lack what the other needs, a code or a quantity, so they are cleared on
   * each switch.
   */
  private setWay(way: string | null) {
    this.defects.content = way === byCode ? 'code' : 'quantity';
    clear(this.defects);
  }

  /** What the task makes: each product has a weight of its own. */
  private readonly made = new Following(this, {
    rows: () => [this.weight],
    ask: ReportWorkApi.getTaskDetailInfo,
    // The weight has to be in its row before the lines are worked out, because reckonAll reads it
    // from there.
    take: ({ productWeight }) => {
      suggest(this.weight, productWeight);
      this.reckonAll();
    },
  });
  private reckonAll() {
    for (const line of this.defects.value) weighAnew(line, this.weight.value);
  }

  /**
   * Returns the text of the fault, or false if the lines may be sent. Two lines are the same if
   * reason and code both match: three lines with one such pair give a set of two, and 2 < 3
   * reports it. Lines entered by quantity are not checked here.
   */
  private faultOf(all: WeighedLine[]): string | false {
    const { content } = this.defects;
    if (content === 'code') {
      if (all.some(({ code }) => !code)) return S.loaded.product_code;
      // A piece that was scanned twice is still one.
      return new Set(all.map(({ id, code }) => `${id} ${code}`)).size < all.length && S.loaded.the_same_reason_hint;
    }
    return content === 'weight' && all.some(({ weight }) => !weight) && S.loaded.quantity_numNil;
  }
  /**
   * A line with a code stands for one piece, so it carries no number. Only weighed lines also send
   * their weight.
   */
  private defectOf({ id, name, quantity, weight, code }: WeighedLine) {
    const reason = { rejectsReasonId: id, ...(this.isAssembly && { rejectsReasonName: name ?? '' }) };
    if (this.defects.content === 'code') return { ...reason, uniqueProductCode: code };
    return { ...reason, rejectsNumber: quantity, ...(this.weighs && { defectiveWeight: weight }) };
  }

  /** `entryType` "1" returns the products of an assembly line for repair. */
  private saving(entryType?: '0' | '1') {
    return {
      closes: true,
      done: entryType ? S.loaded.submit_success : S.loaded.do_ok,
      // The mark is spread after the form's values and so wins over a value of the same name. An
      // assembly line sends entryType; the others send entryMode, '1' for weighed and '0' for
      // counted.
      run: () =>
        this.submit((values) =>
          this.send(
            DefectApi.qualityTypeIn({ ...values, ...(entryType ? { entryType } : { entryMode: this.weighs ? '1' : '0' }) }),
          ),
        ),
    };
  }
}
