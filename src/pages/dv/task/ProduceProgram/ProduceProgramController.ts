import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import type { CncTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';

/** The program that a CNC task runs. */
export class ProduceProgramController extends DvPageController<{ taskNo: string }> {
  task: CncTaskDetailEntity | null = null;
  program: ProgramFileDetailEntity | null = null;

  override async onInit() {
    const { data: task } = await this.send(TaskDetailApi.cncTaskDetailInfo(this.getArgOrParams('taskNo') ?? null));
    if (!task) return;
    this.task = task;
    this.update();
    this.program = (await this.send(TaskDetailApi.getProgramDetail(task.programId))).data;
    this.update();
  }
}
