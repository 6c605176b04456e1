import { listOrNone } from '@/entity/fields';
import { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import { MaterialTaskEntity, TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import { Api, type Values } from '../Api';

/** Hands tasks and their material on: a task to another machine, its material to another task. */
export const TaskTransferApi = {
  taskForwarding: (form: Values) =>
    Api.post({ imm: 'v2/POST/taskForwarding', cnc: 'nimbra_cnc_produce_task/v1/cnc/POST/taskForwarding' }, undefined, {
      form,
      showLoading: true,
    }),
  transferProduceTask: (form: Values) =>
    Api.post('nimbra_cnc_produce_task/v2/assembly/POST/transferProduceTask', undefined, { form, showLoading: true }),

  /** The tasks that come out of the same mould. */
  listCoproductionTask: (taskNo: string) =>
    Api.get('v1/GET/listCoproductionTask', CoproductionTaskEntity.list, { query: { taskNo }, showLoading: true }),
  relayTaskCoproduction: (form: Values) => Api.post('v1/POST/relayTaskCoproduction', undefined, { form, showLoading: true }),

  /** The task whose material is handed on. */
  getTaskDetails: (taskNo: string) => Api.get('v1/{type}/GET/getTaskDetails', MaterialTaskEntity, { query: { taskNo } }),
  findTaskMaterialInfo: (taskNo: string) =>
    Api.get('v1/{type}/GET/findTaskMaterialInfo', listOrNone(TaskMaterialEntity), { query: { taskNo } }),
  addTransferRecord: (form: Values) => Api.post('v1/{type}/POST/addTransferRecord', undefined, { form, showLoading: true }),
};
