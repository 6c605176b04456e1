import { CallDetailEntity } from '@/entity/call/CallDetailEntity';
import { CallListEntity } from '@/entity/call/CallListEntity';
import { CallQtyEntity } from '@/entity/call/CallQtyEntity';
import { GetDeviceCallStatusEntity } from '@/entity/call/GetDeviceCallStatusEntity';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';

const pathOf = (operation: string): Path => ({ imm: `v2/${operation}`, other: `v1/{type}/${operation}` });

/** The lists of the calls, one for each state that they go through. */
const lists = {
  pending: 'getCallPending',
  processing: 'getCallProcessing',
  confirming: 'getCallConfirmList',
  finished: 'getCallEndProcessed',
} as const;
export type CallState = keyof typeof lists;

const step =
  <Form extends Values>(path: Path) =>
  (form: Form) =>
    Api.post(path, undefined, { form, ...atOnce });

/** Calls for help to a machine. They wait, are handled, may have to be confirmed, and have then been processed. */
export const CallApi = {
  /** `myCall` is "0" for everybody's, "1" for those that the user made, "2" for those that he handles. */
  getCalls: (state: CallState, query: Values) => Api.get(pathOf(`GET/${lists[state]}`), CallListEntity.list, { query }),
  getCallQty: (query: Values) => Api.get(pathOf('GET/getCallQty'), CallQtyEntity, { query }),
  getCallDetailInfo: (id: string | null) =>
    Api.get(pathOf('GET/getCallDetailInfo'), CallDetailEntity, { query: { id }, ...atOnce }),

  /** What can be called for to a machine. */
  getDeviceCallStatus: (machineId: string | null) =>
    Api.get(pathOf('GET/getDeviceCallStatus'), GetDeviceCallStatusEntity.list, { query: { machineId }, ...atOnce }),

  // Where a step takes a `callTypeId`, the server expects the name of the kind.

  callMaintenance: step<Values>(pathOf('POST/callMaintenance')),
  callToStartMaintenance: step<{ machineId: string | null; callTypeId: string | null; remarks: string; dealId: string | null }>(
    pathOf('POST/callToStartMaintenance'),
  ),
  callOverMaintenance: step<{ machineId: string | null; callTypeId: string | null; id: string | null; remarks: string }>(
    pathOf('POST/callOverMaintenance'),
  ),
  /** Ends the handling; one of the `confirmUsers`, given by their ids, then has to confirm it. */
  callEndAndConfirm: step<{ id: string | null; confirmUsers: string; remarks: string }>(pathOf('POST/callEndAndConfirm')),
  callConfirm: step<{ id: string | null }>(pathOf('POST/callConfirm')),
  callBackConfirm: step<{ id: string | null; remarks: string }>(pathOf('POST/callBackConfirm')),
  saveExecutorForClDeal: step<{
    executorId: string | null;
    executorName: string | null;
    dealId: string | null;
    statusType: string | null;
  }>({ imm: 'v1/POST/saveExecutorForClDeal', other: 'v1/{type}/POST/saveExecutorForClDeal' }),
};
