/*
 * Leads the user through machine, task, process (in assembly mode only) and template, and then
 * makes the inspection sheet. `step` says where the user is, `chosenBy` holds the rows chosen so
 * far and `offers` keeps a list for each step that was shown. `load` asks for the rows of the
 * current step, `tap` records one and moves on, and `goBack` drops the choices from a step
 * onwards. `create` sends the choices once there is a template and keeps the result in `sheet`.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type {
  GetDeviceSimpleInfoEntity,
  GetPatrolTemplateEntity,
  GetTasksOnMacEntity,
  ListProcessByTaskNoEntity,
} from '@/entity/inspection/NewInspectionEntities';
import type { ApiRequest } from '@/network/Api';
import { InspectionApi } from '@/network/api/InspectionApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import { goQualityCheckAddPage, inspectionTabs, type MadeSheet, type NewInspectionArgs } from '@/router/InspectionRoute';
import { kindOfTab } from '../inspectionKinds';

/** What is chosen at each step. */
export interface Chosen {
  machine: GetDeviceSimpleInfoEntity;
  task: GetTasksOnMacEntity;
  process: ListProcessByTaskNoEntity;
  template: GetPatrolTemplateEntity;
}
type Step = keyof Chosen;
export type StepRow = Chosen[Step];

/**
 * The `taskStatus` of tasks that are done, which the page labels with the text `produced`.
 */
const produced = '2';

/** Says step by step what a new inspection is for, and makes its sheet. */
export class NewInspectionController
  extends PickerController<StepRow, NewInspectionArgs & { isChosenMode: boolean }>
  implements Acting
{
  readonly title = S.loaded.add_now;
  /**
   * The route's arguments are spread last and so win over the defaults. This field has to stand
   * above `kind`, which reads `checkStatus` from it while the fields are being set.
   */
  private readonly args: NewInspectionArgs & { isChosenMode?: boolean } = {
    checkStatus: 0,
    isOpenFromScanTask: false,
    ...(this.route.args as object),
  };
  readonly kind = kindOfTab(this.args.checkStatus);
  /**
   * The order is the order of the steps on screen, and neighbours are found by index. Index 2 is
   * 'process' in assembly mode and 'template' otherwise.
   */
  private readonly steps: Step[] = [
    'machine',
    'task',
    ...(AccountUtils.isAssembleMode() ? (['process'] as const) : []),
    'template',
  ];
  readonly chosenBy: Partial<Chosen> = {};
  private offers: Partial<Record<Step, ChoiceList<StepRow>>> = {};
  step: Step = 'machine';

  constructor(...args: ConstructorParameters<typeof PickerController>) {
    // The fields above get their values as soon as `super` returns, so `args`, `steps` and
    // `chosenBy` can be used from here on.
    super(...args);
    const { isOpenFromScanTask, machineId, machineName, taskNo, productName, planNo = null } = this.args;
    if (machineId) this.chosenBy.machine = { id: machineId, name: machineName ?? null, devicePic: null };
    // A known machine skips the first step. A scan skips it too, even without a machine id,
    // because the scanned task already settles what is inspected.
    if (machineId || isOpenFromScanTask) this.step = 'task';
    if (!isOpenFromScanTask) return;
    const noPictures = { productPic: null, allProductPic: null };
    this.chosenBy.task = { id: taskNo ?? null, name: productName ?? null, planNo, taskStatus: null, ...noPictures };
    // The step right after the task, whichever the mode puts there.
    this.step = this.steps[2]!;
  }

  get lists() {
    // A list is made when its step is first shown and reused afterwards, so going back to a step
    // finds the rows that were offered before.
    this.offers[this.step] ??= new ChoiceList<StepRow>(this, {
      isShort: this.step === 'task' || this.step === 'process',
    });
    return [this.offers[this.step]!];
  }

  /** The bar above the steps. */
  get titles() {
    const { choose_device_step, choose_task_step, choose_process_step, choose_template_step, create_check_record } = S.loaded;
    const names = {
      machine: choose_device_step,
      task: choose_task_step,
      process: choose_process_step,
      template: choose_template_step,
    };
    return [...this.steps.map((step) => names[step]), create_check_record];
  }
  get place() {
    // A chosen template counts as one step more, which moves the bar on to its last title. With
    // three steps the template is place 2, and place 3 once one is chosen.
    return this.steps.indexOf(this.step) + (this.chosenBy.template ? 1 : 0);
  }

  protected async load() {
    const { step } = this;
    // Taken before the request, because `lists` follows `step` and the user may have moved on by
    // the time the answer comes.
    const [list] = this.lists;
    await this.ask<StepRow[]>(this.offered(step), (rows) => {
      // A late answer for a step that was left is dropped; otherwise its only row could be tapped
      // as the choice of another step.
      if (step !== this.step) return;
      list!.offer(rows);
      // Has to come before `tap`, which may change `step`: in assembly mode the hint belongs to
      // 'process' and would be missed once 'template' is shown.
      this.warn(rows);
      // A single row is chosen without asking. Since `tap` shows the next step, which may again
      // have just one row, several steps can pass by themselves.
      if (rows.length === 1) this.tap(list!, rows[0]!);
    });
  }

  private offered(step: Step): ApiRequest<StepRow[]> {
    const { chosenBy, kind } = this;
    const taskNo = chosenBy.task?.id ?? '';
    switch (step) {
      case 'machine':
        return InspectionApi.getDeviceSimpleInfo();
      case 'task': {
        const isLast = kind.tab === inspectionTabs.last;
        // The last inspection is offered only tasks with status '2'; the other kinds get those
        // with '1', '0' or '2'.
        const which = isLast ? { taskStatus: produced, limit: '0' } : { taskStatus: '1,0,2', limit: '1' };
        return InspectionApi.getTasksOnMac({ machineId: chosenBy.machine?.id ?? '', ...which });
      }
      case 'process':
        return InspectionApi.listProcessByTaskNo(taskNo, kind.inspectionType);
      case 'template':
        return InspectionApi.getInspectionTemplateList({
          taskId: taskNo,
          inspectionType: kind.inspectionType,
          procedureId: chosenBy.process?.id ?? null,
        });
    }
  }

  /** The product has no template of this kind yet: it gets the one that is chosen now. */
  private warn(rows: StepRow[]) {
    const { not_relative_template_check_hint, not_relative_template_check_hint_assy } = S.loaded;
    const isAssembly = AccountUtils.isAssembleMode();
    if (!rows.length || this.step !== (isAssembly ? 'process' : 'template')) return;
    // One row with `owner` or `isOwn` '1' is enough to keep quiet. The two fields are looked for
    // by name because `rows` can be of several types.
    if (rows.some((row) => ('owner' in row && row.owner === '1') || ('isOwn' in row && row.isOwn === '1'))) return;
    const hint = isAssembly ? not_relative_template_check_hint_assy : not_relative_template_check_hint;
    DvToast.showNormal(hint(this.kind.name));
  }

  override tap(list: ChoiceList<StepRow>, row: StepRow) {
    // A sheet made from earlier choices no longer matches, so the next `create` has to send a new
    // request instead of opening that one.
    this.sheet = undefined;
    Object.assign(this.chosenBy, { [this.step]: row });
    // The template is the last step and has no successor, so its row is only ticked and the user
    // goes on with `create`.
    if (this.step === 'template') list.ticks.set([row]);
    else this.show(this.steps[this.steps.indexOf(this.step) + 1]!);
  }

  /** Back to a step that was done: what came after it is chosen anew. */
  readonly goBack = (place: number) => {
    const step = this.steps[place];
    // Nothing happens after a scan, at a step not yet reached, or at the last title of the bar,
    // which stands for no step: with three steps, `steps[3]` is undefined.
    if (this.args.isOpenFromScanTask || !step || place > this.place) return;
    for (const later of this.steps.slice(place)) {
      delete this.chosenBy[later];
      // Later lists were asked for with the choice that is now dropped, so they must be loaded
      // anew. The list of `step` itself depends only on earlier choices and stays, with its ticks
      // cleared.
      if (later !== step) delete this.offers[later];
    }
    this.offers[step]?.ticks.set([]);
    this.show(step);
  };

  private show(step: Step) {
    this.step = step;
    // `lists` already answers for the new step here. A list that was offered before needs only a
    // redraw; a new one has to be filled first.
    if (this.lists[0]!.isOffered) this.update();
    else void this.restart();
  }

  /** What was made of these choices: where its page has not opened, the next tap makes no second one. */
  private sheet?: MadeSheet;
  readonly create: Action = {
    text: S.loaded.create_check_task_now,
    // Gives `false` once a template is chosen, so nothing is refused then.
    refusal: () => !this.chosenBy.template && S.loaded.choose_template_step,
    run: async () => (this.sheet ? void this.openSheet(this.sheet) : this.make()),
  };
  private async make() {
    const { machine, task, process, template } = this.chosenBy;
    const response = await this.send(
      InspectionApi.addInspectionOrFirstInspection({
        taskNo: task?.id ?? null,
        inspectionType: this.kind.inspectionType,
        templateId: template?.id ?? null,
        procedureId: process?.id ?? null,
      }),
    );
    // A failed request leaves `sheet` unset, so the next tap tries again.
    if (response.code !== '1') return response;
    // Only the id comes from the answer; the rest is taken from the rows that were tapped or given
    // by the route.
    this.sheet = {
      recordId: response.data?.recordId ?? null,
      machineId: machine?.id ?? null,
      machineName: machine?.name ?? null,
      taskNo: task?.id ?? null,
      planNo: task?.planNo ?? null,
      productName: task?.name ?? null,
    };
    this.openSheet(this.sheet);
    return undefined;
  }
  private openSheet(sheet: MadeSheet) {
    const { isChosenMode, ...args } = this.args;
    this.route.outcome = true;
    // In chosen mode the sheet goes back to the page that asked for it, as in `newSheetRows`,
    // which opens it there; otherwise it is opened from here.
    if (isChosenMode) this.route.close(sheet);
    else void goQualityCheckAddPage({ ...args, ...sheet, checkId: sheet.recordId });
  }

  async reload() {
    await this.restart();
    return true;
  }
  /** Nothing here shows whether a sheet has been made. */
  async lookAgain() {
    return true;
  }
}
