import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetTasksOnMacEntity } from '@/entity/inspection/NewInspectionEntities';
import { InspectionApi } from '@/network/api/InspectionApi';
import { OneOf } from '@/page_kit/list/OneOf';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

const optionOf = ({ id, name, planNo }: GetTasksOnMacEntity): DropDownOption => ({
  titleId: id,
  title: [name, planNo].filter(Boolean).join(' | '),
  name: name || planNo,
});

/** Narrows the inspections of some machines down to one of their tasks. */
export class TasksOfMachine {
  private readonly all: DropDownOption = { title: S.loaded.all_task, titleId: null };
  private options = [this.all];
  /** The machines whose tasks are offered. */
  private machineId?: string | null;
  private readonly questions: Questions;
  readonly filter = new OneOf('taskNo', () => this.options, {
    refusal: () => !this.machineIdNow() && S.loaded.first_choose_one_mac_hint,
  });
  /** When the tasks of other machines have come. Before, the filter may name a task that they don't have. */
  whenKnown?: Promise<unknown>;

  constructor(
    private readonly page: DvPageController,
    private readonly machineIdNow: () => string | null,
  ) {
    this.questions = new Questions(page);
  }

  /** Offers the tasks of the machines that are chosen now, unless it does. */
  read() {
    const machineId = this.machineIdNow();
    if (machineId === this.machineId) return;
    const isFirst = this.machineId === undefined;
    this.machineId = machineId;
    const offer = (tasks: GetTasksOnMacEntity[]) => {
      this.options = [this.all, ...tasks.map(optionOf)];
      // The page may have opened with a task that has ended.
      if (!isFirst) this.forgetOthers();
      this.page.update();
    };
    if (!machineId) {
      this.questions.drop('tasks');
      return offer([]);
    }
    const request = InspectionApi.getTasksOnMac({ machineId, taskStatus: '1,0,2', limit: '0' });
    const read = this.questions.ask('tasks', request, offer, { otherwise: [] });
    if (!isFirst) this.whenKnown = read;
  }

  private forgetOthers() {
    const chosen = this.filter.query.taskNo;
    if (!this.options.some(({ titleId }) => titleId === chosen)) this.filter.clear();
  }
}
