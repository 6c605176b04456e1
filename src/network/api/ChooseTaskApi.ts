import { entity, listOf } from '@/core_kit/json/entity';
import { TaskModel } from '@/entity/task/TaskModel';
import { Api, type ApiRequest, type Values } from '../Api';
import { convert } from '../convert';
import { producePath } from './producePath';

const tasks = producePath('GET/getAllMacTaskListDynamic');
const tasksForMaterial = producePath('GET/getAllMacTaskListDynamicForMaterial', 'v2/imm');

export const ChooseTaskApi = {
  /** A page of the tasks that can be chosen. `receiveType`: material is received "1" as planned or "2" beyond that, or returned "3". */
  getTasks: (query: Values): ApiRequest<TaskModel[]> =>
    convert(
      Api.get(query.receiveType ? tasksForMaterial : tasks, entity({ groups: listOf(TaskModel) }), {
        query: { pageEnable: '1', showType: '2', includeWaitCheck: '0', ...query },
      }),
      (response) => ({ ...response, data: response.data?.groups ?? [] }),
    ),
};
