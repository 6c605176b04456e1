import { entity, raw } from '@/core_kit/json/entity';
import { DeviceFlowEntity, DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';
import { Api } from '../Api';

const info = 'nimbra_cnc_info_manage/';

/** One machine, live. What only adds to the detail fails without a word. */
export const MacDetailApi = {
  getHomeMacDetail: (machineId: string | null) =>
    Api.get(
      {
        imm: 'v3/GET/getHomePageDetails',
        cnc: `${info}v2/cnc/GET/getHomePageDetails`,
        assembly: `${info}v4/assembly/GET/getHomePageDetails`,
      },
      HomeMacDetailEntity.list,
      { query: { macId: machineId } },
    ),

  isMacSpecialAttention: (machineId: string | null) =>
    Api.get('v2/GET/isMacSpecialAttention', entity({ isAttention: raw }), { query: { macId: machineId }, showErrorMsg: false }),

  getDeviceFlow: () => Api.get('v2/GET/getDeviceFlow', DeviceFlowEntity, { showErrorMsg: false }),

  /** How far the tasks with these numbers, joined by commas, have come. */
  getDeviceFlowStatus: (taskNo: string) =>
    Api.get('inspection/v2/GET/getDeviceFlowStatus', DeviceFlowStatusEntity, {
      query: { taskNo },
      showErrorMsg: false,
    }),
};
