import { entity, text } from '@/core_kit/json/entity';
import { TaskModel } from '@/entity/task/TaskModel';
import { TaskNavigateEntity } from '@/entity/task/TaskNavigateEntity';
import { Api, type RequestOptions } from '../Api';

export const TaskApi = {
  /** The task to which a production record belongs. */
  scanCodeGetTaskNo: (recordId: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/scanCodeGetTaskNo', entity({ taskNo: text }), { query: { recordId }, ...options }),
  scanCodeGetTask: (taskNo: string | null, options?: RequestOptions) =>
    Api.get('v2/GET/scanCodeGetTask', TaskModel, { query: { taskNo }, ...options }),
  taskNavigateDynamic: (taskNo: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/taskNavigateDynamic', TaskNavigateEntity, { query: { taskNo }, ...options }),
};
