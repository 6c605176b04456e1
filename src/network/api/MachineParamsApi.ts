import { entity, text } from '@/core_kit/json/entity';
import { ProgramFileDetailEntity } from '@/entity/cloudPan/ProgramFileDetailEntity';
import { MachineEntity } from '@/entity/device/MachineEntity';
import { ParamDetailEntity } from '@/entity/device/ParamDetailEntity';
import { ParamInfoEntity } from '@/entity/device/ParamInfoEntity';
import { Api } from '../Api';

type Id = string | null | undefined;

/** What machines report of themselves, and their manuals. */
export const MachineParamsApi = {
  getMachineCncData: (macid: Id) =>
    Api.get('nimbra_cnc_info_manage/v2/cnc/GET/getMachineCncData', ParamInfoEntity, { query: { macid } }),
  /** The program that a machine is running. */
  getProgramDetail: (macid: Id) =>
    Api.get('nimbra_cnc_info_manage/v2/cnc/GET/getProgramDetail', ProgramFileDetailEntity, { query: { macid } }),

  /** The stations of a production line. */
  getWorkMachineList: (macid: Id) =>
    Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkMachineList', MachineEntity.list, {
      query: { macid },
      showErrorMsg: false,
    }),
  /** What a station recorded for a task. */
  getMachineAssyData: (macid: Id, taskno: Id) =>
    Api.get('nimbra_cnc_info_manage/v2/assembly/GET/getMachineAssyData', ParamDetailEntity.list, {
      query: { macid, taskno },
    }),

  getManualLink: (machineNo: Id) =>
    Api.get('v1/GET/getManualLink', entity({ link: text }), { query: { machineNo }, showLoading: true }),
};
