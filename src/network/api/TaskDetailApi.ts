/*
 * Builds the requests behind one production task's page: reading its details, records and
 * material, asking what may be done with it, then checking or deleting it. Each method hands `Api`
 * a path, a reader for the answer and the values to send, and keeps nothing between calls. Details
 * have a separate method per plant type, with its own path and entity, so the caller has to pick
 * the matching one. Most of the shared operations get their path from `producePath` instead.
 */
import { entity, listOf } from '@/core_kit/json/entity';
import { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { onlyText } from '@/entity/fields';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import {
  AssyHomeTaskDetailEntity,
  AssyTaskDetailEntity,
  CncTaskDetailEntity,
  ImmTaskDetailEntity,
} from '@/entity/task/TaskDetailEntity';
import { TaskLinkTypeItemEntity } from '@/entity/task/TaskLinkTypeItemEntity';
import { TaskProcessListEntity } from '@/entity/task/TaskProcessListEntity';
import { TaskDetailMaterialInfoEntity, TaskSingleOperationRecordEntity } from '@/entity/task/TaskRecordEntities';
import { Api } from '../Api';
import { producePath } from './producePath';

/**
 * Null is let through: no method here tests the number before putting it in the query or form.
 */
type TaskNo = string | null;
/**
 * `procedureId` goes out under the name `processId`, the other two under their own. With
 * `procedureId` "7" and `pageIndex` 2, the query holds `processId` "7", `pageIndex` 2 and the
 * `taskNo`.
 */
interface StepOfTask {
  taskNo: TaskNo;
  procedureId: string | null;
  pageIndex: number;
}

/**
 * Moulding plants get the first of these lists bare; here it stands in a record beside the
 * processes.
 */
const CncHomeTaskDetailEntity = entity({
  taskListContent: listOf(TaskLinkTypeItemEntity),
  taskProcessList: listOf(TaskProcessListEntity),
});

/** One production task: what its page shows, and what can be done there. */
export const TaskDetailApi = {
  immTaskDetailInfo: (taskNo: TaskNo) => Api.get('v2/GET/getTaskDetailInfo', ImmTaskDetailEntity, { query: { taskNo } }),
  cncTaskDetailInfo: (taskNo: TaskNo) =>
    Api.get('nimbra_cnc_produce_task/v1/cnc/GET/getTaskDetailInfo', CncTaskDetailEntity, {
      query: { taskNo },
      showLoading: true,
    }),
  assyTaskDetailInfo: (taskNo: TaskNo) =>
    Api.get('nimbra_cnc_produce_task/v2/assembly/GET/getProduceTaskById', AssyTaskDetailEntity, { query: { taskNo } }),

  // What the server says of the task in its own words.
  immHomeTaskDetail: (taskNo: TaskNo) =>
    Api.get('v2/GET/taskDetailsDetails', TaskLinkTypeItemEntity.list, { query: { taskNo }, needsNoCode: true }),
  cncHomeTaskDetail: (taskNo: TaskNo) =>
    Api.get('nimbra_cnc_produce_task/v1/cnc/GET/taskDetailsDetails', CncHomeTaskDetailEntity, { query: { taskNo } }),
  // `TaskApi.assyTaskDetails` reads one flag from this same path, so a change of version concerns
  // both.
  assyHomeTaskDetail: (taskNo: TaskNo) =>
    Api.get('nimbra_cnc_produce_task/v3/assembly/GET/taskDetailsDetails', AssyHomeTaskDetailEntity, {
      query: { taskNo },
      showLoading: true,
    }),

  taskSingleOperationRecord: (taskNo: TaskNo) =>
    Api.get(producePath('GET/taskSingleOperationRecord'), TaskSingleOperationRecordEntity.list, { query: { taskNo } }),
  getTaskMaterialInfo: (taskNo: TaskNo) =>
    Api.get('v1/{type}/GET/getMaterialInfo', TaskDetailMaterialInfoEntity.list, { query: { taskNo }, showLoading: true }),

  /** "1": no other task of its plan is left. */
  isOnlyOneTaskOfPlan: (taskNo: TaskNo) =>
    Api.get(producePath('GET/isOnlyOneTaskOfPlan'), entity({ isOnlyOne: onlyText }), { query: { taskNo } }),
  /** "1": the server lets it be deleted. */
  isCanDeleteTask: (taskNo: TaskNo) =>
    Api.get(producePath('GET/judgeWhetherTaskListCanBeDeleted'), entity({ canIDeleteIt: onlyText }), { query: { taskNo } }),

  taskCheck: (taskNo: TaskNo) => Api.post(producePath('POST/taskCheck'), undefined, { form: { taskNo }, showLoading: true }),
  taskAgainstCheck: (taskNo: TaskNo) =>
    Api.post(producePath('POST/taskAgainstCheck'), undefined, { form: { taskNo }, showLoading: true }),
  // Asks neither `isCanDeleteTask` nor `isOnlyOneTaskOfPlan` itself; a caller that depends on
  // their answers has to request them first. `deletePlan` has no default, so each caller must
  // decide it.
  deleteTask: (taskNo: TaskNo, deletePlan: '0' | '1') =>
    Api.post(producePath('POST/deleteTask'), undefined, { form: { taskNo, deletePlan }, showLoading: true }),

  getProgramDetail: (programId: string | null) =>
    Api.get('nimbra_cnc_info_manage/v2/cnc/GET/getProgramDetail', ProgramFileDetailEntity, {
      query: { programId },
      showLoading: true,
    }),

  // What went through a step of an assembly task, as tables of the server.
  getPackRecords: ({ procedureId, ...query }: StepOfTask) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getPackRecords', LmtReportEntity, {
      query: { processId: procedureId, ...query },
    }),
  // Takes the same step and page as `getPackRecords`, but its path names no plant type.
  getProPassRecords: ({ procedureId, ...query }: StepOfTask) =>
    Api.get('nimbra_cnc_info_manage/v3/GET/getProPassRecords', LmtReportEntity, {
      query: { processId: procedureId, ...query },
    }),
};
