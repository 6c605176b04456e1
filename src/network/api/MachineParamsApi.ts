import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { ParamInfoEntity } from '@/entity/device/ParamInfoEntity';
import { Api, type RequestOptions } from '../Api';

/** A station of a production line. */
const MachineEntity = entity({ title: text, titleId: text, machineId: text, machineName: text });
export type MachineEntity = RecordOf<typeof MachineEntity>;

const ParamDetailEntity = entity({ name: text, value: text });
export type ParamDetailEntity = RecordOf<typeof ParamDetailEntity>;

const ManualEntity = entity({ link: text });

type Id = string | null | undefined;

/** What machines report of themselves, and their manuals. */
export const MachineParamsApi = {
  getMachineCncData: (macid: Id, options?: RequestOptions) =>
    Api.get('nimbra_cnc_info_manage/v2/cnc/GET/getMachineCncData', ParamInfoEntity, { query: { macid }, ...options }),
  /** The program that a machine is running. */
  getProgramDetail: (macid: Id, options?: RequestOptions) =>
    Api.get('nimbra_cnc_info_manage/v2/cnc/GET/getProgramDetail', ProgramFileDetailEntity, { query: { macid }, ...options }),

  /** The stations of a production line. */
  getWorkMachineList: (macid: Id, options?: RequestOptions) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkMachineList', MachineEntity.list, {
      query: { macid },
      showErrorMsg: false,
      ...options,
    }),
  /** What a station recorded for a task. */
  getMachineAssyData: (macid: Id, taskno: Id, options?: RequestOptions) =>
    Api.get('nimbra_cnc_info_manage/v2/assembly/GET/getMachineAssyData', ParamDetailEntity.list, {
      query: { macid, taskno },
      ...options,
    }),

  getManualLink: (machineNo: Id, options?: RequestOptions) =>
    Api.get('v1/GET/getManualLink', ManualEntity, { query: { machineNo }, showLoading: true, ...options }),
};
