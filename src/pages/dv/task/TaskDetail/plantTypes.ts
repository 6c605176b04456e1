import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import type { TaskLinkTypeItemEntity } from '@/entity/task/TaskLinkTypeItemEntity';
import type { TaskProcessListEntity } from '@/entity/task/TaskProcessListEntity';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import type { AnyTask } from '@/page_kit/task/TaskHead';

/** What a task's page knows; null is what could not be read. */
export interface LoadedTask {
  task: AnyTask | null;
  /** What the first tab says, in the server's words. */
  rows: TaskLinkTypeItemEntity[] | null;
  /** The steps of the task, and the procedures of the one that it does. */
  steps?: TaskProcessListEntity[] | null;
  procedures?: ProcedureListEntity[] | null;
}

/** How each plant type tells of a task. */
const loaders = {
  async IMM(page: DvPageController, taskNo: string | null): Promise<LoadedTask> {
    const [detail, home] = await Promise.all([
      page.send(TaskDetailApi.immTaskDetailInfo(taskNo)),
      page.send(TaskDetailApi.immHomeTaskDetail(taskNo)),
    ]);
    return { task: detail.data, rows: home.code === '1' ? (home.data ?? []) : null };
  },
  async CNC(page: DvPageController, taskNo: string | null): Promise<LoadedTask> {
    const [detail, home] = await Promise.all([
      page.send(TaskDetailApi.cncTaskDetailInfo(taskNo)),
      page.send(TaskDetailApi.cncHomeTaskDetail(taskNo)),
    ]);
    return { task: detail.data, rows: home.data && (home.data.taskListContent ?? []), steps: home.data?.taskProcessList };
  },
  async ASSEMBLY(page: DvPageController, taskNo: string | null): Promise<LoadedTask> {
    const { data } = await page.send(TaskDetailApi.assyHomeTaskDetail(taskNo));
    return {
      task: data,
      rows: data && (data.taskListContent ?? []),
      steps: data?.taskProcessList,
      procedures: data?.processList,
    };
  },
};

export const loadTask = (page: DvPageController, taskNo: string | null) => loaders[AccountUtils.getSystemType()](page, taskNo);
