import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { MaterialReceive, MaterialReturn } from '@/entity/material/orderStates';
import type { ApiRequest, Values } from '@/network/Api';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import { MaterialReturnApi } from '@/network/api/MaterialReturnApi';
import { S } from '@/resources/S';
import { goMaterialReceiveAddAndModifyPage, goMaterialReceiveDetail } from '@/router/MaterialReceiveRoute';
import { goMaterialReturnAddAndModifyPage, goMaterialReturnDetail } from '@/router/MaterialReturnRoute';

type Id = string | null;
export type RequisitionKind = 'plan' | 'excess';
interface State {
  id: string;
  title: string;
  /** Where the server's answer says how many orders wait there. */
  count?: string;
}

/** In what requisitions and returns differ. */
export interface OrderKind {
  /** It brings material back to the store. */
  isReturn: boolean;
  rights: 'materialReceive' | 'materialReturn';
  /** Under which the phone keeps whose orders the user looks at. */
  saveKey: string;
  /** As tabs; the second one shows first. */
  states: () => State[];
  /** Who has prepared or inspected the material counts in this state, … */
  handled: string;
  /** … and who has fetched it or put it into the store, in this one. */
  ended: string;
  /** Where an order may have come back to. */
  backTo: string[];
  list: (query: Values) => ApiRequest<MaterialOrder[]>;
  count: (query: Values) => ApiRequest<Record<string, string | null>>;
  /** Opens the page of an order, which someone has taken back if `isRevoked`: it can then be deleted there. */
  open: (order: MaterialOrder, state: string, isRevoked: boolean) => Promise<unknown>;
  /** Opens the form of an order, or of a new one. Once it is saved: its kind, and the state whose orders then show, if not those of before. */
  edit: (id?: Id) => Promise<{ kind?: RequisitionKind; shown?: string } | undefined>;
  addText: () => string;
  remove: (id: Id) => ApiRequest<unknown>;
  /** "2" lets an order pass, "1" sends it back, "0" takes it back. */
  change: (id: Id, how: '0' | '1' | '2', reason?: string) => ApiRequest<unknown>;
  passQuestion: () => string;
}

const requisitions = (receiveType: '1' | '2', saveKey: string): OrderKind => ({
  isReturn: false,
  rights: 'materialReceive',
  saveKey,
  states: () => {
    const { wait_submit_label, wait_check_label, wait_prepare_label, wait_use_label, finish_maintenance } = S.loaded;
    const { WAIT_SUBMIT, WAIT_CHECK, WAIT_PREPARE, WAIT_USE, END } = MaterialReceive;
    return [
      { id: WAIT_SUBMIT, title: wait_submit_label, count: 'waitSubmitNum' },
      // What was planned, nobody has to review.
      ...(receiveType === '2' ? [{ id: WAIT_CHECK, title: wait_check_label, count: 'waitAuditNum' }] : []),
      { id: WAIT_PREPARE, title: wait_prepare_label, count: 'waitPrepareNum' },
      { id: WAIT_USE, title: wait_use_label, count: 'waitReceiveNum' },
      { id: END, title: finish_maintenance },
    ];
  },
  handled: MaterialReceive.WAIT_USE,
  ended: MaterialReceive.END,
  backTo: [MaterialReceive.WAIT_SUBMIT, MaterialReceive.WAIT_PREPARE],
  list: ({ state, ...query }) => MaterialReceiveApi.findMaterialReceiveRecords({ ...query, receiveType, receiveState: state }),
  count: (query) => MaterialReceiveApi.countMaterialReceiveRecords({ ...query, receiveType }),
  open: ({ id, isScan }, state, isRevoked) =>
    goMaterialReceiveDetail({
      id,
      status: isRevoked ? MaterialReceive.WAIT_CHECK : (state as MaterialReceive),
      isScan: Boolean(isScan),
      isShowDelete: isRevoked,
    }),
  edit: async (id) => {
    const saved = await goMaterialReceiveAddAndModifyPage({ id, receiveType });
    if (!saved) return saved; // refused: a colleague may have been faster
    return saved.type === '1' ? { kind: 'plan', shown: MaterialReceive.WAIT_PREPARE } : { kind: 'excess' };
  },
  addText: () => S.loaded.add_material_receive_text,
  remove: MaterialReceiveApi.deleteMaterialReceive,
  change: MaterialReceiveApi.updateMaterialReceiveState,
  passQuestion: () => S.loaded.confirm_to_pass_material_receive_text,
});

const returns: OrderKind = {
  isReturn: true,
  rights: 'materialReturn',
  saveKey: 'return_id',
  states: () => {
    const { wait_submit_label, wait_check_label, wait_check_label3, wait_storage_label, finish_maintenance } = S.loaded;
    return [
      { id: MaterialReturn.WAIT_SUBMIT, title: wait_submit_label, count: 'submitNum' },
      { id: MaterialReturn.WAIT_CHECK, title: wait_check_label, count: 'auditNum' },
      { id: MaterialReturn.WAIT_TEST, title: wait_check_label3, count: 'checkNum' },
      { id: MaterialReturn.WAIT_STORAGE, title: wait_storage_label, count: 'storageNum' },
      { id: MaterialReturn.END, title: finish_maintenance },
    ];
  },
  handled: MaterialReturn.WAIT_STORAGE,
  ended: MaterialReturn.END,
  backTo: [MaterialReturn.WAIT_SUBMIT],
  list: ({ state, ...query }) => MaterialReturnApi.getReturnMaterialList({ ...query, returnState: state }),
  count: MaterialReturnApi.countReturnStateNum,
  open: ({ id }, state, isRevoked) =>
    goMaterialReturnDetail({
      id,
      status: isRevoked ? MaterialReturn.WAIT_CHECK : (state as MaterialReturn),
      isShowDelete: isRevoked,
    }),
  edit: async (id) => {
    const saved = await goMaterialReturnAddAndModifyPage(id);
    return saved && { shown: MaterialReturn.WAIT_CHECK };
  },
  addText: () => S.loaded.add_material_return_text,
  remove: MaterialReturnApi.deleteReturnByReturnId,
  change: MaterialReturnApi.changeReturnListStatusByReturnId,
  passQuestion: () => S.loaded.confirm_to_pass_material_return_text,
};

export const orderKinds = {
  plan: requisitions('1', 'plan_receive_id'),
  excess: requisitions('2', 'excess_receive_id'),
  return: returns,
};
