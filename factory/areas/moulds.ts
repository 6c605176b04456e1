/*
 * Works out what state a mould is in and records its way into the store and out of it. stateOf
 * puts the state together from the mould's own status and from the machines, maintenances, repairs
 * and trials that involve it; both the scan of a mould and the choice of moulds for a product rest
 * on it. A movement writes the status from which stateOf starts, and adds to a list kept with the
 * store.
 */
import { type Call, get, post, refuse } from '../area';
import { machineWith, mouldName, mouldPictures, shotsOf } from '../store/catalogue';
import { maintenances } from '../store/maintenances';
import { mouldTrials } from '../store/mouldTrials';
import type { Mould, Product } from '../store/Plant';
import { repairs } from '../store/repairs';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';

export const mouldStates: Record<string, string> = {
  0: '空闲',
  1: '使用中',
  2: '保养中',
  3: '待维修',
  4: '维修中',
  5: '已报废',
  6: '封存',
  7: '已出库',
  8: '试模中',
};

export const mouldOf = ({ need, store }: Call) =>
  store.plants.IMM.moulds.find(({ id }) => id === need('moldId')) ?? refuse('模具不存在');

/** As it is now: what somebody has said of it, or else what is done with it, in the store or out of it. */
export function stateOf(store: Store, mould: Mould) {
  // Only "0" and "7" give way to what is being done with the mould; any other status stands as it
  // was set.
  if (!'07'.includes(mould.status)) return mould.status;
  // The first match wins, so the order is the ranking: on a machine, in maintenance, under repair,
  // in trial, waiting for repair. A mould in trial that also has a waiting order thus gives "8",
  // not "3".
  if (machineWith(store.plants.IMM, mould)) return '1';
  if (maintenances(store).some(({ state, object }) => state === '1' && object.id === mould.id)) return '2';
  const orders = repairs(store).orders.filter(({ object }) => object.id === mould.id);
  if (orders.some(({ state }) => state === 'fixing')) return '4';
  if (mouldTrials(store).all.some(({ stage, written }) => stage === 'inTrial' && written.moldId === mould.id)) return '8';
  return orders.some(({ state }) => state === 'waiting') ? '3' : mould.status;
}

/** With which a product can be made now; those that are on no machine come first. */
export function mouldsFor(store: Store, product: Product) {
  // Idle, in use and out of the store count as ready; a mould that is being maintained, repaired
  // or tried does not.
  const ready = store.plants.IMM.moulds.filter((mould) => mould.product === product && '017'.includes(stateOf(store, mould)));
  const isUsed = (mould: Mould) => Number(stateOf(store, mould) === '1');
  // The filter has made a new list, so sorting it leaves the order of the plant's moulds alone.
  // Moulds in use weigh 1 and the others 0, and equals keep their order.
  return ready.sort((a, b) => isUsed(a) - isUsed(b));
}

/** Who has brought which mould into the store or out of it, the latest first. */
export const movements = kept(
  () => [] as { mould: Mould; isOut: boolean; time: number; by: string; position: string; remark: string }[],
);

export default [
  get('v2/GET/scanCodeGetMold', (call) => {
    const mould = mouldOf(call);
    const { id, no, life, tools, position } = mould;
    const status = stateOf(call.store, mould);
    return {
      moldId: id,
      moldNo: no,
      moldName: mouldName(mould),
      status,
      statusStr: inLanguage(call, mouldStates[status]),
      position,
      combinedNumber: shotsOf(call.store.plants.IMM, mould),
      lifecycle: life,
      isInvalid: 0,
      moldStockType: 1,
      moldInstallTools: tools,
      allMoldPic: mouldPictures(mould).join(),
    };
  }),

  post('v2/POST/moldInStockAndOutStock', (call) => {
    const { store, user, need } = call;
    const { position = '', remark = '' } = call.params;
    const mould = mouldOf(call);
    const isOut = need('stockType') === '1';
    movements(store).unshift({ mould, isOut, time: store.clock.now(), by: user.name, position, remark });
    mould.status = isOut ? '7' : '0';
    // Going out clears the position. Coming in without a new one keeps what is there, so a mould
    // that had gone out before stays without a position.
    mould.position = isOut ? '' : position || mould.position;
  }),
];
