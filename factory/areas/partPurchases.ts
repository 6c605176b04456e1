/*
 * Handles quotations for spare parts: listing them by state, showing one in full, recording the
 * customer's decision and taking new requests. All handlers work on one list kept for each store,
 * so a decision or a new request shows up in the next listing. The detail page mixes the record
 * with fixed prices and with contact data from the store's names and companies.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { kept } from '../store/Store';
import { inLanguage } from '../words';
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
  /**
   * Asked for when the customer declines, optional when he agrees.
   */
  reason?: string;
}

/** Spare parts that customers have asked the partner firm for, the latest first. */
export const purchases = kept(({ openedAt, names: { service } }) =>
  Array.from({ length: 27 }, (_, n): Purchase => ({
    id: String(460 - n),
    no: `BJ2027${String(460 - n).padStart(5, '0')}`,
    at: openedAt - n * 4 * day,
    need: service.needs[n % service.needs.length]!,
    state: n < 2 ? '2' : n < 5 ? '0' : '1',
    decision: n < 5 ? undefined : n % 4 ? '0' : '1',
  })),
);

/** Of each part its specification, how many, and what one and all cost. */
const figures = [
  ['Φ120×150×12', '4', '85.00', '340.00'],
  ['Φ98×3.5', '10', '6.50', '65.00'],
  ['DH-80', '4', '32.00', '128.00'],
];
/**
 * The order matters: rows are built by position from the part's name followed by its four figures,
 * so a column moved here needs its figure moved too.
 */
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
    // Here need is both the request's reader and a field of the purchase, hence the new name GZMS
    // for the field.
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
    const { engineer, parts, terms } = call.store.names.service;
    // The fixed amounts add up: the parts cost 340 + 65 + 128 = 533, and with 300, 20 and 80 for
    // the fees that makes 933. Change one and the total has to follow.
    return {
      LCBH: no,
      APPDATE: toMinute(at).slice(0, 10),
      CUSTOMERNAME: company?.name,
      BUYERADDR: company?.address,
      contactname: contact?.name,
      BUYERPHONE: contact?.phone,
      bjr: engineer,
      bjrdh: '13600136010',
      bjremail: 'luo.jianguo@example.com',
      PRICENO: `Q${no}`,
      TOTALFEE: '933.00',
      MANFEE: '300.00',
      TRAVELFEE: '20.00',
      TRANPORTFEE: '80.00',
      tempFrontList: inLanguage(call, columns),
      dt1: parts.map((part, p) => Object.fromEntries(columns.map(({ key }, n) => [key, [part, ...figures[p]!][n]]))),
      EXPIRATION: terms.valid,
      PAYTYPE: terms.payment,
      SELLERNAME: terms.seller,
      BANK: terms.bank,
      BANKACCOUNT: '6500 0000 0000 0001',
      INVOICEADDR: terms.address,
    };
  }),
  post('v1/partsPurchase/quotationEnsure', (call) => {
    const { need, params } = call;
    const decision = need('state');
    const purchase = purchaseOf(call, need('ID'));
    // Checked before anything is written, so a quotation still waiting for its price, or one
    // decided already, cannot be decided by a late request.
    if (purchase.state !== '0') refuse('单据状态已变化，请刷新');
    Object.assign(purchase, {
      state: '1',
      decision,
      reason: decision === '1' ? need('reason') : params.reason,
    });
  }),
  post('v1/partsPurchase/partsPurchaseSubmit', ({ store, need, json }) => {
    // These fields must be present, but their values are not kept.
    for (const name of ['caseStatus', 'caseSource', 'phone', 'contactID']) need(name);
    if (!json.wdfwqdz?.length) refuse('请添加配件');
    // The first 27 have the ids 434 to 460, so the first new one gets 461 + 27 = 488 and the next
    // 489. This stays unique as long as nothing is removed from the list.
    const id = String(461 + purchases(store).length);
    // Put in front, because the list is kept with the latest first.
    purchases(store).unshift({
      id,
      no: `BJ2027${id.padStart(5, '0')}`,
      at: store.clock.now(),
      need: need('faultDescription'),
      state: '2',
    });
  }),
];
