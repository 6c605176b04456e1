import { entity, listOf, text } from '@/core_kit/json/entity';
import { onlyText } from '@/entity/onlyText';
import { TaskModel } from '@/entity/task/TaskModel';
import { TaskNavigateEntity } from '@/entity/task/TaskNavigateEntity';
import { Api, type Path, type RequestOptions } from '../Api';

/** An operation that CNC and assembly plants have under other paths than moulding plants. */
const pathOf = (imm: string, operation: string): Path => ({ imm, other: `nimbra_cnc_produce_task/v1/{type}/${operation}` });

/** Which tasks a list holds, as its server operation calls it. */
interface TaskQuery {
  pageIndex?: number;
  machineID?: string | null;
  /** "1" waiting, "2" in production, "3" produced; empty for all */
  taskType: string;
  includeWaitCheck: '0' | '1';
  timeType?: string;
}

export const TaskApi = {
  /** The task to which a production record belongs. */
  scanCodeGetTaskNo: (recordId: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/scanCodeGetTaskNo', entity({ taskNo: text }), { query: { recordId }, ...options }),
  scanCodeGetTask: (taskNo: string | null, options?: RequestOptions) =>
    Api.get('v2/GET/scanCodeGetTask', TaskModel, { query: { taskNo }, ...options }),
  taskNavigateDynamic: (taskNo: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/taskNavigateDynamic', TaskNavigateEntity, { query: { taskNo }, ...options }),

  /** A page of a machine's tasks, one row each. */
  getAllMacTaskListDynamic: ({ pageIndex = 1, ...query }: TaskQuery, options?: RequestOptions) =>
    Api.get(pathOf('v2/GET/getAllMacTaskListDynamic', 'GET/getAllMacTaskListDynamic'), entity({ groups: listOf(TaskModel) }), {
      query: { pageIndex, pageEnable: '1', showType: '2', ...query },
      ...options,
    }),

  // Several tasks are given as their numbers, joined by commas.

  /** Why the tasks were suspended last. */
  findStopReason: (taskNo: string | null, options?: RequestOptions) =>
    Api.get(pathOf('v1/imm/GET/findStopReason', 'GET/findStopReason'), onlyText, {
      query: { taskNo },
      showLoading: true,
      ...options,
    }),
  hangUpTask: (taskNo: string | null, reason: string, options?: RequestOptions) =>
    Api.post(pathOf('v2/POST/hangUpTask', 'POST/hangUpTask'), undefined, {
      form: { taskNo, reason },
      showLoading: true,
      ...options,
    }),
  endTask: (taskNo: string | null, options?: RequestOptions) =>
    Api.post(pathOf('v2/POST/endTask', 'POST/endTask'), undefined, { form: { taskNo }, showLoading: true, ...options }),
};
