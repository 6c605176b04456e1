import { type Call, get, post, refuse } from '../area';
import { mouldName } from '../store/catalogue';

const names: Record<string, string> = {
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

const find = ({ need, store }: Call) => store.plants.IMM.moulds.find(({ id }) => id === need('moldId')) ?? refuse('模具不存在');

export default [
  get('v2/GET/scanCodeGetMold', (call) => {
    const mould = find(call);
    const { id, no, product, picture, shots, life, tools, position } = mould;
    const inUse = call.store.plants.IMM.machines.some(({ task }) => task?.mould === mould);
    const status = mould.status === '0' && inUse ? '1' : mould.status;
    return {
      moldId: id,
      moldNo: no,
      moldName: mouldName(mould),
      status,
      statusStr: names[status],
      position,
      combinedNumber: shots,
      lifecycle: life,
      isInvalid: 0,
      moldStockType: 1,
      moldInstallTools: tools,
      allMoldPic: [picture, ...product.pictures].join(),
    };
  }),

  post('v2/POST/moldInStockAndOutStock', (call) => {
    const mould = find(call);
    const isOut = call.need('stockType') === '1';
    mould.status = isOut ? '7' : '0';
    mould.position = isOut ? '' : (call.params.position ?? mould.position);
  }),
];
