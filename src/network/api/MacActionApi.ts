import { entity } from '@/core_kit/json/entity';
import { onlyText } from '@/entity/fields';
import { Api } from '../Api';

/** What is done with a machine, beside its tasks. */
export const MacActionApi = {
  /** The stop that somebody has entered, and that would end with the step: `mode` "0" changing the mould, "1" debugging. */
  checkInspectionFlow: (deviceId: string | null, mode: '0' | '1') =>
    Api.post('changeMold/v2/POST/checkInspectionFlow', entity({ stopReasonName: onlyText }), {
      form: { deviceId, mode },
      showLoading: true,
      showErrorMsg: false,
    }),
  endChangeMold: (deviceId: string | null) =>
    Api.post('changeMold/v1/POST/endChangeMold', undefined, { form: { deviceId }, showLoading: true }),
  endDebugging: (deviceId: string | null) =>
    Api.post('changeMold/v1/POST/endDebugging', undefined, { form: { deviceId }, showLoading: true }),

  /** Whether defective products are entered by weight, "1", or by number. */
  getProduceDefectiveEntryMode: () => Api.get('v1/GET/getProduceDefectiveEntryMode', entity({ mode: onlyText })),

  deviceSpecialAttention: (macId: string | null, follow: boolean) =>
    Api.post('v2/POST/deviceSpecialAttention', undefined, { form: { macId, isCancel: follow ? '0' : '1' } }),
};
