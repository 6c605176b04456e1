import { entity, text } from '@/core_kit/json/entity';
import { onlyText } from '@/entity/fields';
import { Api } from '../Api';

/** What is done with a machine, beside its tasks. */
export const MacActionApi = {
  /** The stop that somebody has entered, and that would end with the step: `mode` "0" changing the mould, "1" debugging. */
  checkInspectionFlow: (machineId: string | null, mode: '0' | '1') =>
    Api.post('changeMold/v2/POST/checkInspectionFlow', entity({ stopReasonName: onlyText }), {
      form: { deviceId: machineId, mode },
      onlyAsks: true,
      showLoading: true,
      showErrorMsg: false,
    }),
  endChangeMold: (machineId: string | null) =>
    Api.post('changeMold/v1/POST/endChangeMold', undefined, { form: { deviceId: machineId }, showLoading: true }),
  endDebugging: (machineId: string | null) =>
    Api.post('changeMold/v1/POST/endDebugging', undefined, { form: { deviceId: machineId }, showLoading: true }),

  /** Whether defective products are entered by weight, "1", or by number. */
  getProduceDefectiveEntryMode: () => Api.get('v1/GET/getProduceDefectiveEntryMode', entity({ mode: text })),

  deviceSpecialAttention: (machineId: string | null, follow: boolean) =>
    Api.post('v2/POST/deviceSpecialAttention', undefined, { form: { macId: machineId, isCancel: follow ? '0' : '1' } }),
};
