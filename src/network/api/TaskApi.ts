import { entity, flagOrFalse, listOf, text, type Field } from '@/core_kit/json/entity';
import { listOrNone, onlyText } from '@/entity/fields';
import { GetTaskAssociatedDeviceMoldStatusEntity } from '@/entity/task/GetTaskAssociatedDeviceMoldStatusEntity';
import { TaskModel } from '@/entity/task/TaskModel';
import { TaskNavigateEntity } from '@/entity/task/TaskNavigateEntity';
import { Api, type ApiRequest } from '../Api';
import { convert } from '../convert';
import { producePath } from './producePath';

/** Which tasks a list holds, as its server operation calls it. */
interface TaskQuery {
  pageIndex?: number;
  machineId?: string | null;
  /** "1" waiting, "2" in production, "3" produced, "4" what has not begun; empty for all */
  taskType: string;
  includeWaitCheck: '0' | '1';
  timeType?: string | null;
  /** From day to day, of one shift if `timeType` is "4". */
  startTime?: string | null;
  endTime?: string | null;
  shift?: string | null;
  searchContent?: string | null;
  processTypeId?: string | null;
}

/** A task in a list that may be arranged in groups. */
export interface ListedTask extends TaskModel {
  /** The mould, the product or the work centre that it stands under; null where each stands for itself. */
  group: string | null;
}

/** A page of a machine's tasks: "0" by mould, "1" by product, "2" one row each, "3" by work centre. */
const getTasks = <T>(item: Field<T>, showType: string, { pageIndex = 1, machineId, ...query }: TaskQuery) =>
  Api.get(producePath('GET/getAllMacTaskListDynamic'), entity({ groups: listOf(item) }), {
    query: { pageIndex, pageEnable: '1', showType, machineID: machineId, ...query },
  });

export const TaskApi = {
  /** The task to which a production record belongs. */
  scanCodeGetTaskNo: (recordId: string | null) =>
    Api.get('v1/GET/scanCodeGetTaskNo', entity({ taskNo: text }), { query: { recordId } }),
  scanCodeGetTask: (taskNo: string | null) => Api.get('v2/GET/scanCodeGetTask', TaskModel, { query: { taskNo } }),
  taskNavigateDynamic: (taskNo: string | null) =>
    Api.get('v1/GET/taskNavigateDynamic', TaskNavigateEntity, { query: { taskNo } }),

  /** A page of a machine's tasks, one row each. */
  getAllMacTaskListDynamic: (query: TaskQuery) => getTasks(TaskModel, '2', query),
  /** A page of a machine's tasks, arranged as the user likes. */
  getListedTasks: (showType: string, query: TaskQuery): ApiRequest<ListedTask[]> =>
    showType === '2'
      ? convert(getTasks(TaskModel, showType, query), (response) => ({
          ...response,
          data: (response.data?.groups ?? []).map((task) => ({ ...task, group: null })),
        }))
      : convert(getTasks(entity({ name: text, children: listOf(TaskModel) }), showType, query), (response) => ({
          ...response,
          data: (response.data?.groups ?? []).flatMap(({ name, children }) =>
            (children ?? []).map((task) => ({ ...task, group: name ?? '' })),
          ),
        })),

  /** Whether the plant's tasks are checked by themselves. */
  getAutoAuditStatus: () =>
    Api.get(producePath('GET/getAutoAuditStatus'), entity({ isHaveParams: onlyText }), {
      showLoading: true,
    }),

  // Several tasks are given as their numbers, joined by commas.

  /** Why the tasks were suspended last. */
  findStopReason: (taskNo: string | null) =>
    Api.get(producePath('GET/findStopReason', 'v1/imm'), onlyText, {
      query: { taskNo },
      showLoading: true,
    }),
  hangUpTask: (taskNo: string | null, reason: string) =>
    Api.post(producePath('POST/hangUpTask'), undefined, {
      form: { taskNo, reason },
      showLoading: true,
    }),
  endTask: (taskNo: string | null) => Api.post(producePath('POST/endTask'), undefined, { form: { taskNo }, showLoading: true }),
  /** Takes tasks off their machine, and begins others in their place. */
  swopTask: (oldTaskNo: string, newTaskNo: string) =>
    Api.post(producePath('POST/swopTask'), undefined, { form: { oldTaskNo, newTaskNo }, showLoading: true }),
  /** Begins tasks on their machines: `data` is the JSON of the tasks' numbers by machine. */
  taskSingleCut: (data: string) => Api.post(producePath('POST/taskSingleCut'), undefined, { form: { data }, showLoading: true }),
  /** Gives a produced task back to its machine, suspended. */
  reopenTask: (taskNo: string | null) => Api.post('v2/POST/reOpenTask', undefined, { form: { taskNo }, showLoading: true }),

  getTaskAssociatedDeviceMoldStatus: (taskNo: string) =>
    Api.get(
      {
        imm: 'v2/GET/getTaskAssociatedDeviceMoldStatus',
        other: 'nimbra_cnc_produce_task/v1/{type}/GET/getTaskAssociatedDeviceStatus',
      },
      GetTaskAssociatedDeviceMoldStatusEntity.list,
      { query: { taskNo }, showLoading: true },
    ),
  /** What there is to say about the state of moulds. */
  checkMoldStatus: (mouldIds: string) =>
    Api.get('v2/GET/checkMoldStatus', listOrNone(entity({ msg: text })), { query: { moldIds: mouldIds } }),
  /** "1": whoever begins a task scans its mould. */
  getCheckScanCode: () =>
    Api.get('v1/GET/getCheckScanCode', text, { query: { scanCode: 'channgeMoldScanCode' }, showLoading: true }),
  /** "1" when no other task of the same product structure needs the mould as well. */
  exitNotChoseTask: (planNos: string, taskNos: string) =>
    Api.get('v2/GET/exitNotChoseTask', entity({ exitNotChoseTaskFlag: onlyText }), {
      query: { planNos, taskNos },
      showLoading: true,
    }),

  /** "1" when other products come out of the same mould. */
  hasCoproductionTask: (taskNo: string) =>
    Api.get('v1/GET/hasCoproductionTask', entity({ hasCoproductionTask: text }), {
      query: { taskNo },
      showLoading: true,
    }),
  /** Whether the server lets the task's material be transferred. */
  checkTaskForChangeMaterial: (taskNo: string) =>
    Api.get('v1/{type}/GET/getTaskDetails', undefined, { query: { taskNo }, showLoading: true }),
  /** Where an assembly plant makes the task. */
  assyTaskDetails: (taskNo: string) =>
    Api.get('nimbra_cnc_produce_task/v3/assembly/GET/taskDetailsDetails', entity({ isreOnlyOneWorkCenter: flagOrFalse }), {
      query: { taskNo },
    }),
};
