/*
 * Reads a CNC task and then the program that it names, and offers the two requests as one record.
 * Reading the record runs find, which stores the task and updates the page before it asks for the
 * program, so the task can be shown first.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import type { CncTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { OneRecord } from '@/page_kit/record/OneRecord';

/** The program that a CNC task runs. */
export class ProduceProgramController extends DvPageController<{ taskNo: string }> {
  task: CncTaskDetailEntity | null = null;
  readonly program = new OneRecord(this, (): ApiRequest<ProgramFileDetailEntity> => ({ send: (options) => this.find(options) }));

  override onInit() {
    void this.program.read();
  }

  /** The task says which one it is. */
  private async find(options?: RequestOptions) {
    const task = await TaskDetailApi.cncTaskDetailInfo(this.getArgOrParams('taskNo') ?? null).send(options);
    // Without a task there is no program id to ask for, so the first answer is passed on.
    if (!task.data) return { ...task, data: null };
    this.task = task.data;
    this.update();
    return TaskDetailApi.getProgramDetail(task.data.programId).send(options);
  }
}
