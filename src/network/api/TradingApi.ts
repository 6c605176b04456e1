import { AccountUtils } from '@/account/AccountUtils';
import { type Entity, entity, type Field, intOrZero, orNull, text } from '@/core_kit/json/entity';
import { settings } from '@/core_kit/settings';
import { choosable, decimal, listOrNone } from '@/entity/fields';
import { CategoryEntity, OfferEntity } from '@/entity/trading/OfferEntity';
import { OrderDetailEntity, PendingOrderEntity, RawDealEntity } from '@/entity/trading/OrderEntities';
import { cities, districts, provinces, RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { Api, type PostOptions } from '../Api';
import { json } from '../bodies';
import { convert } from '../convert';
import { atOnce } from './atOnce';

type Body = Record<string, unknown>;
const service = 'nimbra_bk_material_trade/v1';
const pageSize = 20;

/** Changes something. */
const tell = (operation: string, body: Body, options?: PostOptions) =>
  Api.post(`${service}/ec/api/${operation}`, text, { ...json(body), showLoading: true, ...options });
const ask = <T>(operation: string, reader: Field<T>, body?: Body) =>
  Api.post(`${service}/ec/api/${operation}`, reader, { ...json(body), onlyAsks: true });

const phone = () => AccountUtils.getPhone();

async function accessBody(body: Body) {
  const { tradingAccount: account, tradingPassword: password } = await settings();
  return json({ account, password, ...body }).body!;
}

/** Most lists stand within a record. */
const recordsOf = <R>(record: Entity<R>): Field<R[]> => {
  const list = listOrNone(record);
  return { ...list, read: (value) => list.read(Array.isArray(value) ? value : (value as { records?: unknown } | null)?.records) };
};

const ProductPage = entity({ pages: intOrZero, records: listOrNone(OfferEntity) });

/** What a purchase is sent as. */
export interface PurchaseBody extends Body {
  orderId: string | null;
  price: string | null;
  quantity: string;
  addressId: string | null;
  freight: number;
  amount: string;
  totalAmount: string;
}

/** The partner firm's trade in raw materials. An offer is an "order" there, as is what the user has ordered. */
export const TradingApi = {
  /** Lets the user trade, as whom he is signed in. */
  login: () => Api.get(`${service}/ec/GET/login`, undefined, { showLoading: true }),
  getCategoryList: () => ask('getCategoryList', listOrNone(CategoryEntity)),
  /** For the price feed: the codes of varieties and the ids of instruments, each with commas between. */
  getAccessToken: (varieties: string, instruments: string) =>
    Api.post(`${service}/ctp-mf/api/getAccessToken`, text, {
      ...json(),
      body: accessBody({ phone: phone(), sub_varieties: varieties, sub_instruments: instruments }),
      onlyAsks: true,
    }),
  getBrandList: (categoryId: string | null) =>
    ask('getBrandList', listOrNone(entity(choosable('brandId', 'brandName'))), { categoryId }),

  /** This list counts its pages in its data. */
  getProductList: (page: number, filters: Body) =>
    convert(
      ask('getProductList', orNull(ProductPage), {
        currentPage: String(page),
        pageSize: String(pageSize),
        phone: phone(),
        ...filters,
      }),
      ({ data, ...answer }) => ({
        ...answer,
        data: data?.records ?? null,
        generalPage: data?.pages ?? 0,
      }),
    ),
  /** The answer does not say again which offer it is about. */
  getProductDetail: (offerId: string) =>
    convert(ask('getProductDetail', OfferEntity, { orderId: offerId, phone: phone() }), ({ data, ...answer }) => ({
      ...answer,
      data: data && { ...data, offerId },
    })),
  /** Of one unit, from city to city. */
  calculateFreight: (body: { productId: string | null; startCityCode: string | null; endCityCode: string | null }) =>
    ask('calculateFreight', decimal, body),

  getProductFavoriteList: (page: number) =>
    ask('getProductFavoriteList', recordsOf(OfferEntity), {
      phone: phone(),
      currentPage: String(page),
      pageSize: String(pageSize),
    }),
  addFavorite: (offerId: string) => tell('addFavorite', { orderId: offerId, phone: phone() }, { isRepeatable: true }),
  /** These, their ids with commas between; or all. */
  deleteFavorite: (offerIds: string | null) =>
    tell('deleteFavorite', { phone: phone(), orderId: offerIds, deleteFlag: offerIds === null ? '1' : '0' }),

  /** The address of the contract for a purchase. */
  generateContractFile: (body: Body) => ask('generateContractFile', text, { mobile: phone(), ...body }),
  /** Buys at the price of the offer; holds the id of the trade. */
  confirmBuy: (body: PurchaseBody) => tell('confirmBuy', { phone: phone(), ...body }),
  /** Orders at a price that the user has named; holds the id of the pending order. */
  confirmOrder: (body: PurchaseBody) => tell('confirmOrder', { phone: phone(), ...body }),

  getOrderList: (page: number) =>
    ask('getOrderList', recordsOf(PendingOrderEntity), { pageIndex: page, pageSize, phone: phone() }),
  getOrderDetail: (orderId: string) => ask('getOrderDetail', OrderDetailEntity, { orderId }),
  cancelOrder: (orderId: string) => tell('cancelOrder', { orderId }),
  getTradeList: (page: number) => ask('getTradeList', recordsOf(RawDealEntity), { phone: phone(), currentPage: String(page) }),
  getTradeDetail: (tradeId: string) => ask('getTradeDetail', RawDealEntity, { tradeId }),

  getAddressList: (page: number) =>
    ask('getAddressList', recordsOf(RawAddressEntity), { phone: phone(), currentPage: String(page) }),
  addAddress: (body: Body) => tell('addAddress', { phone: phone(), ...body }, atOnce),
  updateAddress: (body: Body) => tell('updateAddress', { phone: phone(), ...body }, atOnce),
  deleteAddress: (id: string | null) => tell('deleteAddress', { id }, atOnce),
  getProvinceList: () => ask('getProvinceList', provinces),
  getCityList: (provinceCode: string | null) => ask('getCityList', cities, { provinceCode }),
  getDistrictList: (cityCode: string | null) => ask('getDistrictList', districts, { cityCode }),
};
