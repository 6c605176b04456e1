/*
 * Keeps the repair orders of machines and moulds and moves them from state to state. Both kinds
 * are in one list from fixOrders, told apart by their field of, and each screen shows the orders
 * of one kind in one state. The handlers that post change the order object itself, so an order
 * leaves one list and appears in another without being moved. That works only as long as fixOrders
 * hands out the same objects at each call for a store.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { spareParts } from '../store/catalogue';
import { hour, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { kept } from '../store/Store';

/**
 * New orders start as waiting, fixing or ended. Accepting leads to fixing, going back to waiting,
 * cancelling to ended, and finishing to confirming or ended.
 */
type State = 'returned' | 'checking' | 'assigning' | 'waiting' | 'fixing' | 'confirming' | 'ended';

interface Order {
  recordId: string;
  of: 'device' | 'mold';
  objId: string;
  objName: string;
  number: string;
  picUrl: string;
  state: State;
  applyId: string;
  applyPerson: string;
  applyTime: string;
  isSuspend: '0' | '1';
  /** What the repairer has written down. */
  written: Record<string, string>;
  spareParts: { spareId: string; spareName: string; useQuantity: number; unit: string; objectState: string }[];
}

/**
 * The keys are the values of dataType, and the id of an entry is the key followed by its position:
 * 异响 is at position 1 under key 1, so its id is 11.
 */
const entries = {
  '0': ['主机', '电路', '液压', '模具'],
  '1': ['漏油', '异响', '温度过高', '断裂'],
  '2': ['一般', '紧急'],
  '3': ['已修复', '临时处理', '待更换'],
} as Record<string, string[]>;
const partsFor = (of: Order['of']) => spareParts(of === 'device' ? 'machine' : 'mould').flatMap(({ parts }) => parts);
/** What a repair has taken from the store. */
function used(of: Order['of']) {
  const { id, name, unit } = partsFor(of)[0]!;
  return { spareId: id, spareName: name, useQuantity: 2, unit, objectState: 'committed' };
}

/** All orders to repair something, the latest first: enough of them to fill several pages. */
export const fixOrders = kept(({ plants, people }) => {
  // Both kinds take their objects from the IMM plant, which must have at least one machine and one
  // mould, as the indexes below wrap around their number.
  const { machines, moulds } = plants.IMM;
  const now = machines[0]!.clock.now();
  return (['device', 'mold'] as const).flatMap((of) =>
    Array.from({ length: 90 }, (_, n): Order => {
      const { pick } = dice(of, 'fix', n);
      const machine = machines[n % machines.length]!;
      const mould = moulds[n % moulds.length]!;
      const applicant = pick(people);
      // The ids of the 90 orders of each kind run from 61000 to 61089 and from 62000 to 62089, so
      // they do not meet. The number WX9000 and those below it occur in both kinds, so only
      // recordId can be used to find an order. Orders 0 to 59 are waiting, 60 to 74 are being
      // fixed and the rest have ended. Each is three hours older than the one before: order 10 was
      // applied for 30 hours ago.
      return {
        recordId: `${of === 'device' ? 61000 + n : 62000 + n}`,
        of,
        objId: of === 'device' ? machine.id : mould.id,
        objName: of === 'device' ? machine.name : mould.no,
        number: `WX${String(9000 - n)}`,
        picUrl: (of === 'device' ? machine.picture : mould.picture) ?? '',
        state: n < 60 ? 'waiting' : n < 75 ? 'fixing' : 'ended',
        applyId: applicant.id,
        applyPerson: applicant.name,
        applyTime: toMinute(now - n * 3 * hour),
        isSuspend: '0',
        written: { fixObjId: '01', fixObj: pick(entries['0']!), questionTypeId: '11', questionType: pick(entries['1']!) },
        spareParts: n % 2 ? [] : [used(of)],
      };
    }),
  );
});

const kindOf = (path: string) => (path.startsWith('mold') ? 'mold' : 'device');
/**
 * The id alone is enough for both kinds, so the device and mould paths can share their handlers.
 */
const orderOf = ({ store, need }: Call) =>
  fixOrders(store).find(({ recordId }) => recordId === need('recordId')) ?? refuse('维修单不存在');

/**
 * The kind becomes part of the field names, such as deviceId or moldName. Of what the repairer
 * wrote, only the faulty object and the type of question go into the row.
 */
const rowOf = ({ of, objId, objName, written, ...order }: Order) => ({
  ...order,
  [`${of}Id`]: objId,
  [`${of}Name`]: objName,
  isHang: order.isSuspend,
  faultObject: written.fixObj,
  questionType: written.questionType,
  emergencyLevel: '一般',
  couldCancel: '1',
  processAtCreationTime: '1',
});

const list = (path: string, state: State) =>
  get(path, ({ store, params }) => {
    // An empty deviceId falls through to moldId, because || is used and not ??. When both are
    // empty, all objects pass.
    const objId = params.deviceId || params.moldId;
    const rows = fixOrders(store).filter(
      (order) => order.of === kindOf(path) && order.state === state && (!objId || order.objId === objId),
    );
    return new Page(rows.map(rowOf), params.pageIndex);
  });

const listsOf = (of: 'device' | 'mold', name: 'Device' | 'Mold') => [
  list(`${of}Fix/v2/GET/getBackAssign${name}FixList`, 'returned'),
  list(`${of}Fix/v2/GET/getPreCheck${name}FixList`, 'checking'),
  list(`${of}Fix/v2/GET/getPreAssign${name}FixList`, 'assigning'),
  list(`${of}Fix/v2/GET/getPre${name}FixList`, 'waiting'),
  list(`${of}Fix/v2/GET/getIng${name}FixList`, 'fixing'),
  list(`${of}Fix/v2/GET/getCheck${name}FixList`, 'confirming'),
  list(`${of}Fix/v2/GET/getEnd${name}FixList`, 'ended'),
  get(`${of}Fix/v2/GET/getFixProcess`, ({ store }) => {
    // The counts are taken afresh from the states, so they agree with the lists after any change.
    // Only three of the seven states are reported.
    const count = (state: State) => fixOrders(store).filter((order) => order.of === of && order.state === state).length;
    const fixTotalCount = { totalWaitFix: count('waiting'), totalFixIng: count('fixing'), totalCheckFix: count('confirming') };
    return { processType: '1', fixTotalCount };
  }),
];

/**
 * void keeps the value of an assignment from becoming the answer of a handler.
 */
export default [
  ...listsOf('device', 'Device'),
  ...listsOf('mold', 'Mold'),
  post('{device,mold}Fix/v2/POST/acceptOrRefuseFixByAccept', (call) => void (orderOf(call).state = 'fixing')),
  post('{device,mold}Fix/v2/POST/goBackFixing', (call) => void (orderOf(call).state = 'waiting')),
  post('{deviceFix/v2/POST/cancelDeviceFix,moldFix/v2/POST/cancelMoldFix}', (call) => void (orderOf(call).state = 'ended')),
  get('{device,mold}Fix/v2/GET/getFixRecordDetails', (call) => {
    const { of, objId, objName, applyId, applyTime, isSuspend, written } = orderOf(call);
    const key = of === 'device' ? 'fixDevice' : 'fixMold';
    const order = { applyId, isSuspend, systemType: 'IMM', fixStartTime: applyTime, customs: [] };
    // What the repairer has written comes last and so wins over a field of the same name set
    // before it.
    return { ...order, [`${key}Id`]: objId, [`${key}Name`]: objName, ...written };
  }),
  get('{device,mold}Fix/v2/GET/getDictionaryData', ({ need }) =>
    entries[need('dataType')]!.map((dicName, n) => ({ dicId: need('dataType') + n, dicName })),
  ),
  get('{device,mold}Fix/v2/GET/getFixHangUpCategory', () => [{ categoryId: '1', categoryName: '等待备件' }]),
  get('v1/GET/getSparePartRecordList', ({ store, need }) => {
    // An order that is not found gives an empty list here, where orderOf would refuse.
    return fixOrders(store).find(({ recordId }) => recordId === need('objectId'))?.spareParts ?? [];
  }),
  get('v1/GET/getSparePartList', ({ store, params }) => {
    // Any id that is not that of a mould, or none at all, gets the parts for machines.
    const isMould = store.plants.IMM.moulds.some(({ id }) => id === params.macOrMoldId);
    return partsFor(isMould ? 'mold' : 'device').map(({ id, name, unit }) => ({ id, spareName: name, unit }));
  }),
  post('{device,mold}Fix/v2/POST/suspendFixing', (call) => void (orderOf(call).isSuspend = call.need('isSuspend') as '0' | '1')),
  post('{device,mold}Fix/v2/POST/submitFixRecordProcess', (call) => {
    // This replaces everything written before and does not merge. The form has to send fixObj and
    // questionType again, or the rows of the lists lose them.
    orderOf(call).written = call.params as Record<string, string>;
  }),
  post('{deviceFix/v2/POST/finishDeviceFixProcess,moldFix/v2/POST/finishMoldFixProcess}', (call) => {
    // Only a fixCompleteCheck of 1 sends the order on to be confirmed; other values end it at
    // once. The value is asked for before anything is assigned, so a failed demand leaves the
    // order as it was.
    Object.assign(orderOf(call), { written: call.params, state: call.need('fixCompleteCheck') === '1' ? 'confirming' : 'ended' });
  }),
];
