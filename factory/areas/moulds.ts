import { type Call, get, post, refuse } from '../area';
import { mouldName, mouldPictures, shotsOf } from '../store/catalogue';
import type { Mould } from '../store/Plant';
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

/** As it is now: one that is free may be on a machine. */
export function stateOf({ plants }: Store, mould: Mould) {
  const inUse = plants.IMM.machines.some(({ task }) => task?.mould === mould);
  return mould.status === '0' && inUse ? '1' : mould.status;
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
    mould.position = isOut ? '' : position || mould.position;
  }),
];
