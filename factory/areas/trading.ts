/*
 * Plays a market for raw materials: categories, offers, favourites, pending orders, trades and
 * their contracts. The lists are built once by rule through `kept`, and the requests then change
 * them in place. Buying runs through `buy`, which lowers what an offer has left; the result
 * becomes either a trade or a pending order, and cancelling an order gives back what was not
 * dealt. Offers that follow a contract take their price from `quotations` whenever they are shown,
 * so `trade` moves them too.
 */
import { amountOf, Answer, type Call, get, open, Page, post, refuse } from '../area';
import { pdf } from '../pdf';
import { day, minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';
import { addresses, placeOf } from './tradingAddresses';

/**
 * `price` also serves as the basis for the ready-made deals, even for categories whose offers
 * follow a contract.
 */
interface Category {
  id: string;
  name: string;
  /** Of what is sold at a fixed one, about so much for a ton. */
  price: number;
  /** Of what is dealt in as a future: the contracts that its price follows. */
  instruments: string[];
  /** Ids of those who make it. */
  brands: string[];
}
/**
 * Comes in two kinds: with an `instrument` it has a `premium` and a `price` of 0, without one it
 * has a real `price` and no `premium`. `left` and `least` bound what can be ordered, and both
 * bounds are themselves allowed.
 */
interface Offer {
  id: string;
  category: Category;
  model: string;
  brand: string;
  /** Its price follows this contract; without one it is fixed. */
  instrument?: string;
  price: number;
  premium?: number;
  left: number;
  least: number;
  isFreightIncluded: boolean;
}
/**
 * Amounts are kept as text, so they need `Number` before any reckoning. `offer` is the shared
 * object from `offers`, not a copy, which is what lets a cancelled order give its quantity back.
 */
interface Deal {
  id: string;
  offer: Offer;
  price: string;
  quantity: string;
  freight: string;
  total: string;
  place: string;
  at: number;
}
/**
 * `deals` holds the portions dealt so far; whatever they do not cover is still open.
 */
interface PendingOrder extends Deal {
  /** "0" waits, "1" is dealt in part, "2" wholly; "6" was cancelled. */
  state: string;
  deals: Pick<Deal, 'quantity' | 'at'>[];
}

/**
 * A contract named here must also be in `quotations`, or its offers would show a price of 0. The
 * brand ids must fit `brandName`, which counts from 21.
 */
const categories: Category[] = [
  { id: '10', name: 'PP', price: 7350, instruments: ['pp2709', 'pp2801'], brands: ['21', '22', '23'] },
  { id: '11', name: 'LLDPE', price: 8150, instruments: ['l2709'], brands: ['21', '23'] },
  { id: '12', name: 'PVC', price: 5900, instruments: ['v2709'], brands: ['24'] },
  { id: '13', name: 'ABS', price: 11200, instruments: [], brands: ['22', '24'] },
  { id: '14', name: 'PA66 GF', price: 21500, instruments: [], brands: ['25'] },
];
/**
 * Turns an id into a position in the list of names: '21' is the first, '25' the fifth.
 */
const brandName = ({ names }: Store, id: string) => names.resinMakers[Number(id) - 21]!;

/** What the contracts are dealt at, and whether they last rose (1) or fell (-1). */
const quotations = kept(() =>
  Object.entries({ pp2709: 7300, pp2801: 7268, l2709: 8125, v2709: 5890 }).map(([instrumentID, askPrice1]) => ({
    instrumentID,
    askPrice1,
    upDown: 0,
  })),
);

/** Lets the prices move, and gives the message that tells all who listen. */
export function trade(store: Store) {
  // Each contract moves by a whole number from 1 to 6, up or down: 7300 falling by 4 becomes 7296
  // with `upDown` -1. The objects are changed in place, so offers shown afterwards have the new
  // price.
  for (const one of quotations(store)) {
    one.upDown = Math.sign(Math.random() - 0.5);
    one.askPrice1 += one.upDown * Math.ceil(Math.random() * 6);
  }
  return { data: { quotationInList: quotations(store) } };
}

export const offers = kept(() =>
  Array.from({ length: 46 }, (_, n): Offer => {
    // Going through the categories in turn spreads the 46 offers evenly: offers 0, 5 and 10 are
    // PP.
    const category = categories[n % categories.length]!;
    const { instruments } = category;
    // One in four is fixed in any case. In a category without contracts, `n % 0` is NaN and the
    // lookup gives undefined, so those offers are fixed as well.
    const instrument = n % 4 === 1 ? undefined : instruments[n % instruments.length];
    // Offer 5, for example, has id '5006', model 'PP-1200' and the fixed price 7350 + 62.5 =
    // 7412.5. Offer 7 follows v2709 with a premium of 30 and has only 3 left, less than the least
    // order of 5, so buying it is refused whatever the quantity.
    return {
      id: String(5001 + n),
      category,
      model: `${category.name.split(' ')[0]}-${1100 + n * 20}`,
      brand: category.brands[n % category.brands.length]!,
      instrument,
      price: instrument ? 0 : category.price + n * 12.5,
      premium: instrument ? 50 - (n % 3) * 20 : undefined,
      left: n % 9 === 7 ? 3 : dice('offer', n).whole(20, 90),
      least: 5,
      isFreightIncluded: n % 4 === 2,
    };
  }),
);

/**
 * Makes a past deal. Without a quantity it takes one to three times the least: n = 60 gives 5, n =
 * 100 gives 10. For the first offer and n = 60 the price is 7350 - 69.5 = 7280.5 and the total 5 *
 * 7280.5 + 600 = 37002.5.
 */
function deal(store: Store, offer: Offer, n: number, quantity = offer.least * (1 + (n % 3))): Deal {
  // Starts from the category's price, since an offer that follows a contract has 0 as its own.
  const price = offer.category.price - 69.5;
  return {
    id: `8${String(n).padStart(3, '0')}`,
    offer,
    price: String(price),
    quantity: String(quantity),
    freight: '600.0',
    total: String(quantity * price + 600),
    place: placeOf(store, addresses(store)[0]!),
    at: store.openedAt - n * 2 * day - 40 * minute,
  };
}

/** The latest first, as are the trades. */
export const pendingOrders = kept((store) =>
  ['0', '1', '2', '6', '3', '4', '5', '9'].flatMap((state, n): PendingOrder[] => {
    // The order dealt in part gets 15 so that its two portions of 5 leave 5 open.
    const order = deal(store, offers(store)[n * 3]!, 100 - n, state === '1' ? 15 : undefined);
    const part = { quantity: '5', at: order.at + 90 * minute };
    if (state === '1') return [{ ...order, state, deals: [part, part] }];
    // A wholly dealt order has one deal over its full quantity; in the remaining states there are
    // none.
    return [{ ...order, state, deals: state === '2' ? [{ ...part, quantity: order.quantity }] : [] }];
  }),
);
/**
 * The ids run from '8060' down to '8034' and so stay clear of the pending orders, which have
 * '8100' to '8093'.
 */
export const trades = kept((store) => Array.from({ length: 27 }, (_, n) => deal(store, offers(store)[n]!, 60 - n)));
/** The ids of offers, the latest first. */
export const favourites = kept(() => ['5001', '5004', '5002', '5006']);

/** Under the names that the service uses. */
function written(store: Store, { id, category, model, brand, instrument, price, premium, left }: Offer) {
  // For a fixed offer no quotation matches, and `mainPrice` falls back to the offer's own price.
  // The premium is passed on separately and is not added in.
  const quotation = quotations(store).find(({ instrumentID }) => instrumentID === instrument);
  return {
    orderId: id,
    productId: `P${id}`,
    productName: category.name,
    categoryId: category.id,
    categoryName: category.name,
    brandId: brand,
    brandName: brandName(store, brand),
    model,
    priceType: instrument ? '2' : '1',
    priceTypeName: instrument ? '浮动价' : '一口价',
    mainPrice: quotation?.askPrice1 ?? price,
    premium,
    leftQuantity: left,
    instrumentID: instrument,
  };
}

/**
 * Gives the stored object itself, so callers that change it change the list's entry.
 */
const find = <T extends { id: string }>(all: T[], id: string) => all.find((one) => one.id === id) ?? refuse('记录不存在');

/** One page, its records within the data. */
function pageOf(rows: unknown[], page: string, size = 20) {
  // Takes the rows out of the page and puts them under `data.records`, while the paging fields
  // stay at the top level.
  const { data, ...pages } = new Page(rows, page, size);
  return new Answer({ ...pages, data: { records: data } });
}

/** What was bought, as the app says it; it is no longer on offer. */
function buy({ store, need, json }: Call): Deal {
  // The value is not used; the call only asks that the field be there.
  need('phone');
  const offer = find(offers(store), need('orderId'));
  const quantity = amountOf(need('quantity'));
  // Both limits are tested before `left` is lowered. With 20 left and a least of 5, any amount
  // from 5 to 20 passes, and buying 5 leaves 15.
  if (quantity < offer.least) refuse('低于最小起订量');
  if (quantity > offer.left) refuse('可订数量不足');
  offer.left -= quantity;
  // The id counts both lists: with the 27 trades and 8 orders there at the start, the first is
  // '9036'. It stays unique because callers add the deal to one of the lists and nothing is
  // removed from either, not even a cancelled order.
  return {
    id: String(9001 + trades(store).length + pendingOrders(store).length),
    offer,
    price: need('price'),
    quantity: need('quantity'),
    freight: String(json.freight),
    total: String(Number(need('totalAmount'))),
    place: placeOf(store, find(addresses(store), need('addressId'))),
    at: store.clock.now(),
  };
}

/**
 * The title is part of the path because the route for contracts makes its PDF from that alone; the
 * id merely names the file. Both are encoded, as a Chinese title or an unusual id would not fit a
 * path as it stands.
 */
const contractOf = (call: Pick<Call, 'params' | 'origin'>, id: string) =>
  `${call.origin}/contracts/${encodeURIComponent(inLanguage(call, '购销合同'))}/${encodeURIComponent(id)}.pdf`;
const productOf = (store: Store, { category, model, brand }: Offer) => ({
  productName: category.name,
  model,
  brandName: brandName(store, brand),
});

const service = 'nimbra_bk_material_trade/v1';
const path = `${service}/ec/api`;

/** The partner firm's trade in raw materials. */
export default [
  get(`${service}/ec/GET/login`, () => true),
  post(`${service}/ctp-mf/api/getAccessToken`, ({ need }) => {
    for (const name of ['account', 'password', 'phone', 'sub_varieties']) need(name);
    // The token is plain text that repeats the instruments asked for.
    return `prices-of-${need('sub_instruments')}`;
  }),
  post(`${path}/getCategoryList`, () =>
    categories.map(({ id, name, instruments }) => ({
      categoryId: Number(id),
      categoryName: name,
      categoryCode: instruments.length ? name : undefined,
      instrumentIds: instruments.join() || undefined,
    })),
  ),
  post(`${path}/getBrandList`, ({ store, params }) => {
    const wanted = categories.filter(({ id }) => !params.categoryId || id === params.categoryId);
    // Categories share brands, as PP and LLDPE do '21' and '23'; the set lists each once.
    const ids = new Set(wanted.flatMap(({ brands }) => brands));
    return [...ids].map((id) => ({ brandId: id, brandName: brandName(store, id) }));
  }),

  post(`${path}/getProductList`, ({ store, need, params: { priceType, categoryId, brandId: wanted, keywords } }) => {
    need('phone');
    // Offers are put into their outward form first, because price type and brand name exist only
    // there. A filter that is missing or empty lets everything through, and several brands may be
    // joined by commas. Key words are compared with their case.
    const rows = offers(store)
      .map((offer) => written(store, offer))
      .filter((offer) => !priceType || offer.priceType === priceType)
      .filter((offer) => !categoryId || offer.categoryId === categoryId)
      .filter((offer) => !wanted || wanted.split(',').includes(offer.brandId))
      .filter((offer) => !keywords || `${offer.productName} ${offer.model} ${offer.brandName}`.includes(keywords));
    const { data, currentPage, generalPage } = new Page(rows, need('currentPage'), Number(need('pageSize')));
    // `total` counts the rows that passed the filters, not those on this page.
    return { current: currentPage, pages: generalPage, total: rows.length, records: data };
  }),
  post(`${path}/getProductDetail`, ({ store, need, params }) => {
    need('phone');
    const offer = find(offers(store), need('orderId'));
    // Drops `orderId` from the detail and keeps the rest.
    const { orderId: _, ...detail } = written(store, offer);
    return {
      ...inLanguage({ params }, detail),
      isFreightIncluded: offer.isFreightIncluded,
      unitName: inLanguage({ params }, '吨'),
      minShippingQuantity: offer.least,
      cityCode: '330200',
    };
  }),
  post(`${path}/calculateFreight`, ({ need }) => {
    for (const name of ['productId', 'startCityCode']) need(name);
    // The lower freight applies when both city codes are the same.
    return need('endCityCode') === need('startCityCode') ? 35.5 : 120;
  }),

  post(`${path}/getProductFavoriteList`, (call) => {
    const { store, need } = call;
    need('phone');
    const rows = favourites(store).map((id) => {
      // This list calls the field `instrumentId`, where the others say `instrumentID`. Prices are
      // looked up anew for each request, so they follow the market.
      const { instrumentID, ...offer } = written(store, find(offers(store), id));
      return { ...offer, instrumentId: instrumentID };
    });
    return pageOf(inLanguage(call, rows), need('currentPage'));
  }),
  post(`${path}/addFavorite`, ({ store, need }) => {
    need('phone');
    const id = need('orderId');
    // New ones go to the front; one that is there already keeps its place.
    if (!favourites(store).includes(id)) favourites(store).unshift(id);
  }),
  post(`${path}/deleteFavorite`, ({ store, need }) => {
    need('phone');
    const all = favourites(store);
    // Clearing everything needs the copy: the loop removes from `all`, and walking through the
    // same array would skip entries.
    const gone = need('deleteFlag') === '1' ? [...all] : need('orderId').split(',');
    // Without the `includes` test an unknown id would give the index -1, and `splice` would then
    // remove the last favourite.
    for (const id of gone) if (all.includes(id)) all.splice(all.indexOf(id), 1);
  }),

  post(`${path}/generateContractFile`, ({ need, json, params, origin }) => {
    for (const name of ['mobile', 'totalAmount', 'deliveryAddress']) need(name);
    // Named after the model of the first product, so the list must hold at least one.
    return contractOf({ params, origin }, json.contractProductList[0].model);
  }),
  open.get(
    '/contracts/:title/:file',
    ({ need }) => new Response(pdf(need('title')), { headers: { 'content-type': 'application/pdf' } }),
  ),
  post(`${path}/confirmBuy`, (call) => {
    const bought = buy(call);
    // A direct purchase is a finished trade at once and never passes through the pending orders.
    trades(call.store).unshift(bought);
    return bought.id;
  }),
  post(`${path}/confirmOrder`, (call) => {
    // Waits with nothing dealt, though `buy` has already taken its quantity off the offer.
    const order = { ...buy(call), state: '0', deals: [] };
    pendingOrders(call.store).unshift(order);
    return order.id;
  }),

  post(`${path}/getOrderList`, ({ store, need, json }) => {
    need('phone');
    const rows = pendingOrders(store).map(({ id, offer, price, quantity, state }) => ({
      ...productOf(store, offer),
      orderId: id,
      orderPrice: Number(price),
      orderQuantity: Number(quantity),
      orderStatus: state,
    }));
    // An undefined `pageSize` falls back to the 20 of `pageOf`.
    return pageOf(rows, String(json.pageIndex), json.pageSize);
  }),
  post(`${path}/getOrderDetail`, ({ store, need, params, origin }) => {
    const { id, offer, price, quantity, freight, total, state, at, place, deals } = find(pendingOrders(store), need('orderId'));
    // `tradeQuantity` adds up the portions: two of 5 give 10, and an order without deals gives 0.
    // Each portion has its own contract, numbered from 1, as '8099-1' and '8099-2'.
    return {
      ...productOf(store, offer),
      orderNo: `GD2027${id}`,
      unitName: inLanguage({ params }, '吨'),
      price,
      quantity,
      freight,
      totalAmount: total,
      tradeQuantity: deals.reduce((sum, one) => sum + Number(one.quantity), 0),
      orderStatus: state,
      orderTime: toMinute(at),
      address: place,
      tradeList: deals.map((one, n) => ({
        index: n + 1,
        tradeTime: toMinute(one.at),
        quantity: one.quantity,
        contractFile: contractOf({ params, origin }, `${id}-${n + 1}`),
      })),
    };
  }),
  post(`${path}/cancelOrder`, ({ store, need }) => {
    const order = find(pendingOrders(store), need('orderId'));
    // Only orders that wait or are dealt in part can be cancelled. As '6' is not among these
    // states, a second attempt is refused and cannot give the quantity back twice.
    if (!'01'.includes(order.state)) refuse('该挂单不能取消');
    order.state = '6';
    const dealt = order.deals.reduce((sum, { quantity }) => sum + Number(quantity), 0);
    // Only the open rest returns to the offer: of 15 with 10 dealt, that is 5.
    order.offer.left += Number(order.quantity) - dealt;
  }),
  post(`${path}/getTradeList`, ({ store, need }) => {
    need('phone');
    const rows = trades(store).map(({ id, offer, price, quantity, total }) => ({
      ...productOf(store, offer),
      tradeId: id,
      price,
      quantity,
      totalAmount: total,
    }));
    return pageOf(rows, need('currentPage'));
  }),
  post(`${path}/getTradeDetail`, ({ store, need, params, origin }) => {
    // A trade is complete in itself, so it has a single contract under its own id, unlike an order
    // with its numbered portions.
    const { id, offer, price, quantity, freight, total, place } = find(trades(store), need('tradeId'));
    return {
      ...productOf(store, offer),
      tradeNo: `CJ2027${id}`,
      price,
      unitName: inLanguage({ params }, '吨'),
      freight,
      quantity,
      totalAmount: total,
      contractFile: contractOf({ params, origin }, id),
      address: place,
    };
  }),
];
