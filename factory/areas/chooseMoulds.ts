/*
 * Answers the mould pickers: by product, by group and by machine. The first two build their rows
 * with the same function, which reads a mould's state once and spreads it over separate flags. The
 * list for a machine is drawn from its tasks instead and carries a shorter row.
 */
import { type Call, get, refuse } from '../area';
import { mouldGroup, mouldName, mouldPictures, productGroups, shotsOf } from '../store/catalogue';
import type { Mould } from '../store/Plant';
import { inLanguage } from '../words';
import { stateOf } from './moulds';

function mouldRow(call: Call, mould: Mould) {
  const state = stateOf(call.store, mould);
  // States '3' and '4' both set underRepair. The note on the overhaul appears only once the shots
  // exceed the mould's life; at exactly its life there is none yet.
  return {
    moldId: mould.id,
    moldNo: mould.no,
    moldName: mouldName(mould),
    picUrl: mould.picture,
    allMoldPic: mouldPictures(mould).join(),
    output: mould.product.pieces,
    underRepair: '34'.includes(state) ? 1 : 0,
    underMaintain: state === '2' ? 1 : 0,
    underProduce: state === '1' ? 1 : 0,
    moldCustomizedStatus: shotsOf(call.plant, mould) > mould.life ? inLanguage(call, '待大修') : '',
  };
}

export default [
  get('v3/GET/getMoldListChoose', (call) => {
    const { plant, params } = call;
    // Without a productId no mould matches, and all of them land in otherMolds.
    const makes = ({ product }: Mould) => product.id === params.productId;
    const rows = (moulds: Mould[]) => moulds.map((mould) => mouldRow(call, mould));
    return {
      relativeMolds: rows(plant.moulds.filter(makes)),
      otherMolds: rows(plant.moulds.filter((mould) => !makes(mould))),
    };
  }),
  get('v1/GET/getMoldGroupList', ({ plant }) =>
    productGroups('IMM', plant).map(({ id, name }) => ({ id, groupName: name, enabled: 1 })),
  ),
  get('v1/GET/getMoldListByGroupId', (call) => {
    const { plant, need } = call;
    const group = productGroups('IMM', plant).find(({ id }) => id === need('groupId')) ?? refuse('模具分组不存在');
    return plant.moulds.filter((mould) => mouldGroup(plant, mould)?.id === group.id).map((mould) => mouldRow(call, mould));
  }),
  get('v2/GET/getMoldListForDeivce', ({ store, need }) => {
    const machine = store.plants.IMM.machines.find(({ id }) => id === need('deviceId'));
    const open = machine?.tasks.filter(({ state }) => state !== '3') ?? [];
    // Tasks without a mould drop out, and the set lists a mould once even if several open tasks
    // use it. An unknown machine gives an empty list.
    const moulds = new Set(open.flatMap(({ mould }) => mould ?? []));
    return [...moulds].map((mould) => ({
      moldId: mould.id,
      moldNo: mould.no,
      moldName: mouldName(mould),
      status: open.some((task) => task.mould === mould && task.state === '2') ? '1' : '0',
    }));
  }),
];
