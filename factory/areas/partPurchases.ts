import { type Call, get, Page, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { kept } from '../store/Store';
import { companies } from './afterSales';

interface Purchase {
  id: string;
  no: string;
  at: number;
  need: string;
  /** "2" waits for a price, "0" for the customer's decision, "1" is decided. */
  state: string;
  /** "0" agreed. */
  decision?: string;
  reason?: string;
}

const needs = ['液压油封一套', '加热圈 2 支', '射嘴与过胶头', '安全门行程开关', '干燥机滤芯'];

/** Spare parts that customers have asked the partner firm for, the latest first. */
export const purchases = kept(({ clock }) =>
  Array.from({ length: 27 }, (_, n): Purchase => ({
    id: String(460 - n),
    no: `BJ2027${String(460 - n).padStart(5, '0')}`,
    at: clock.now() - n * 4 * day,
    need: needs[n % needs.length]!,
    state: n < 2 ? '2' : n < 5 ? '0' : '1',
    decision: n < 5 ? undefined : n % 4 ? '0' : '1',
  })),
);

const parts = [
  ['油封', 'Φ120×150×12', '4', '85.00', '340.00'],
  ['O 型圈', 'Φ98×3.5', '10', '6.50', '65.00'],
  ['防尘圈', 'DH-80', '4', '32.00', '128.00'],
];
const columns = [
  { title: '配件名称', key: 'NAME' },
  { title: '规格', key: 'SPEC' },
  { title: '数量', key: 'NUM' },
  { title: '单价(元)', key: 'PRICE' },
  { title: '金额(元)', key: 'AMOUNT' },
];

const purchaseOf = ({ store }: Call, id: string) =>
  purchases(store).find((purchase) => purchase.id === id) ?? refuse('报价单不存在');

export default [
  get('v1/partsPurchase/quotationList', ({ store, need }) => {
    const rows = purchases(store)
      .filter(({ state }) => state === need('state'))
      .map(({ id, no, at, need: GZMS, decision }) => ({
        ID: id,
        LCBH: no,
        APPDATE: toMinute(at).slice(0, 10),
        GZMS,
        ZT: decision,
      }));
    return new Page(rows, need('pageNo'), 10);
  }),
  get('v1/partsPurchase/quotationDetail/:id', (call) => {
    const { no, at } = purchaseOf(call, call.need('id'));
    const [company] = companies(call.store);
    const [contact] = company?.contacts ?? [];
    return {
      LCBH: no,
      APPDATE: toMinute(at).slice(0, 10),
      CUSTOMERNAME: company?.name,
      BUYERADDR: company?.address,
      contactname: contact?.name,
      BUYERPHONE: contact?.phone,
      bjr: '罗建国',
      bjrdh: '13600136010',
      bjremail: 'luo.jianguo@example.com',
      PRICENO: `Q${no}`,
      TOTALFEE: '933.00',
      MANFEE: '300.00',
      TRAVELFEE: '20.00',
      TRANPORTFEE: '80.00',
      tempFrontList: columns,
      dt1: parts.map((part) => Object.fromEntries(columns.map(({ key }, n) => [key, part[n]]))),
      EXPIRATION: '30 天',
      PAYTYPE: '款到发货',
      SELLERNAME: 'Brennik塑机有限公司',
      BANK: '中国银行东莞长安支行',
      BANKACCOUNT: '6500 0000 0000 0001',
      INVOICEADDR: '东莞市长安镇工业园 1 号',
    };
  }),
  post('v1/partsPurchase/quotationEnsure', (call) => {
    const { need, params } = call;
    const decision = need('state');
    Object.assign(purchaseOf(call, need('ID')), {
      state: '1',
      decision,
      reason: decision === '1' ? need('reason') : params.reason,
    });
  }),
  post('v1/partsPurchase/partsPurchaseSubmit', ({ store, need, json }) => {
    for (const name of ['caseStatus', 'caseSource', 'phone', 'contactID']) need(name);
    if (!json.wdfwqdz?.length) refuse('请添加配件');
    const id = String(461 + purchases(store).length);
    purchases(store).unshift({
      id,
      no: `BJ2027${id.padStart(5, '0')}`,
      at: store.clock.now(),
      need: need('faultDescription'),
      state: '2',
    });
  }),
];
