import { entity, text } from '@/core_kit/json/entity';
import { MoldParamEntity } from '@/entity/cloudPan/CloudFileEntities';
import { DistributeMacEntity, MoldParamDetailEntity } from '@/entity/cloudPan/MoldParamDetailEntity';
import { Api } from '../Api';

type Id = string | null;

/** The files with all parameters of a mould, and how they come to a machine. */
export const MoldParamApi = {
  getFiles: (pageIndex: number, name: string) =>
    Api.get('v1/GET/mdParamList', MoldParamEntity.list, { query: { pageIndex, pageSize: 20, name: name || null } }),
  getDetail: (mdParamId: Id) => Api.get('v1/GET/mdParamDetail', MoldParamDetailEntity, { query: { mdParamId } }),
  /** "1": the user says to which machine a file goes. Else it goes back to its own. */
  getSetting: () => Api.get('v1/GET/getMoldParamFileSet', text),

  /** The machine itself, and those of its model. */
  getMachinesLike: (machineId: Id) =>
    Api.get('v1/GET/getAlikeMachineTypeForMdParam', DistributeMacEntity.list, { query: { machineId } }),
  /** "1" and "2": the machine has not taken the last file yet. */
  getBoxStatus: (machineId: Id, errorMsg: string) =>
    Api.get('v1/GET/getTransFileStatus', entity({ status: text }), { query: { machineId }, errorMsg }),
  distribute: (mdParamId: Id, machineId: Id, errorMsg: string) =>
    Api.post('v1/POST/distributeMdParam', undefined, { form: { mdParamId, machineId }, errorMsg, showLoading: true }),
  /** `process` is how much of it has arrived, as 45% or 45; `state` is "success" or "error" in the end. */
  getResult: (machineId: Id) =>
    Api.get('v1/GET/getDistributeResult', entity({ state: text, process: text, message: text }), { query: { machineId } }),
};
