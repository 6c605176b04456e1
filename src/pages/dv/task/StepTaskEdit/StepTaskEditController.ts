/*
 * Edits a task that does one step of a product, with one controller for two kinds of plant. The
 * route decides once, in isCnc, which record is read, which rows are built, what mayUse is asked
 * about and which request saves. Once the form is there, the state of its machine is asked for
 * separately and noted on the machine's value, the same value that save hands to mayUse.
 */
import { flag } from '@/core_kit/json/entity';
import type { Values } from '@/network/Api';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import { TaskApi } from '@/network/api/TaskApi';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { mayUse } from '@/page_kit/task/mayUse';
import { S } from '@/resources/S';
import type { CncEditTaskArgs } from '@/router/TaskRoute';
import { assyRows } from './assyRows';
import { cncRows } from './cncRows';

/** Changes the task that does one step of a product, in a CNC or an assembly plant. */
export class StepTaskEditController extends FormController<CncEditTaskArgs> {
  readonly title = S.loaded.edit_task_label;
  /**
   * A route name that starts with "/CncEdit" means CNC; any other name is treated as assembly.
   */
  private readonly isCnc = this.route.name.startsWith('/CncEdit');
  private readonly taskNo = this.getArgOrParams('taskNo') ?? '';
  form?: ReturnType<typeof cncRows> | ReturnType<typeof assyRows>;

  readonly actions: Action[] = [{ text: S.loaded.save_label, closes: true, run: () => this.save() }];

  override async onInit() {
    this.form = await this.read();
    if (this.form) this.readMachineState(this.form);
    this.update();
  }
  private async read() {
    if (this.isCnc) {
      const task = await this.load(TaskDetailApi.cncTaskDetailInfo(this.taskNo));
      // If the page was opened without this argument, the machine stays read-only.
      return task ? cncRows(this, task, this.getArgOrParams('canChangeMachine', flag) ?? false) : undefined;
    }
    const task = await this.load(TaskDetailApi.assyTaskDetailInfo(this.taskNo));
    return task ? assyRows(this, task) : undefined;
  }
  /** Of the machine that the task has now; one that is chosen tells by itself. */
  private readMachineState({ machine }: NonNullable<typeof this.form>) {
    // Held from before the question, so the answer goes to the machine it was asked for, even if
    // another has been chosen meanwhile.
    const before = machine.value;
    void this.questions.propose('state', TaskApi.getTaskAssociatedDeviceMoldStatus(this.taskNo), ([state]) => {
      if (before) Object.assign(before, { underRepair: state?.isDeviceFix, underMaintain: state?.isDeviceMaintenance });
    });
  }

  private async save() {
    if (!(await this.isComplete())) return undefined;
    if (!(await mayUse(this.isCnc ? 'machine' : 'line', [this.form!.machine.value]))) return undefined;
    const values: Values | undefined = await this.collect();
    // When collect gives undefined, so does this line, and the next one sends nothing.
    const form = values && { taskNo: this.taskNo, ...values };
    return form && this.send(this.isCnc ? StepTaskApi.cncEditTaskDetails(form) : StepTaskApi.assyEditProduceTask(form));
  }
}
