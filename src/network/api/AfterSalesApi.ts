import { AccountUtils } from '@/account/AccountUtils';
import type { Field } from '@/core_kit/json/entity';
import { QuotationEntity, RepairBuyListEntity } from '@/entity/afterSales/PurchaseEntities';
import { RepairFeedBackEntity } from '@/entity/afterSales/RepairFeedBackEntity';
import { RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { ServicedMachineEntity } from '@/entity/afterSales/ServicedMachineEntity';
import { RepairServiceRecordEntity, ServiceOrderEntity } from '@/entity/afterSales/ServiceOrderEntities';
import { listOrNone } from '@/entity/fields';
import { Api, type PostOptions } from '../Api';
import { json } from '../bodies';
import { convert } from '../convert';
import { fromBytes } from '../fromBytes';
import { atOnce } from './atOnce';

/** One company may come without a list around it. */
const companies: Field<RepairUserEntity[]> = {
  ...RepairUserEntity.list,
  read: (value) => RepairUserEntity.list.read([value].flat()),
};

/** Some operations look for the login here. */
const signed = () => ({ key: AccountUtils.getToken() ?? '' });

type Body = Record<string, unknown>;
function post(path: string, body: Body, options: PostOptions = atOnce) {
  const { headers, ...sent } = json(body);
  return Api.post(path, undefined, { ...sent, headers: { ...headers, ...signed() }, ...options });
}

/** The partner firm's after-sales service: companies and their contacts, service orders, feedback, spare parts. */
export const AfterSalesApi = {
  /** The companies that the user is bound to, the present one first. They are found by his phone number, or else by his login. */
  getAccountInfo: (phone?: string | null) =>
    convert(Api.get('v1/account/accountInfo', companies, { query: { phone: phone || null } }), (response) =>
      // Who is bound to none can still ask for it.
      response.code === '1' && !response.data ? { ...response, data: [] } : response,
    ),
  contactAuthentication: (body: Body) => post('v1/account/contactAuthentication', body),
  /** `state` "0" unbinds the company, "1" makes it the present one. */
  enterpriseInfo: ({ companyId, corporateName }: RepairUserEntity, state: string) =>
    post('v1/account/enterpriseInfo', { accId: companyId, state, corporateName: corporateName ?? '' }, { showLoading: true }),
  /** `state` "0" adds a contact, "1" changes one. */
  operationContactInfo: (body: Body, state: string) =>
    post('v1/account/operationContactInfo', { ...body, state }, { showLoading: true }),
  /** A machine of the firm, by the code on it. */
  deviceScanInfo: (code: string) =>
    Api.get(`v1/device/deviceScanInfo/${encodeURIComponent(fromBytes(code))}`, ServicedMachineEntity, { headers: signed() }),

  caseSubmit: (body: Body) => post('v1/case/caseSubmit', body),
  /** `state` "0" in service, "1" to be evaluated, "2" history. */
  serviceRecord: (state: string, page: number) =>
    Api.get('v1/case/list/', listOrNone(RepairServiceRecordEntity), {
      query: { startCode: page, state },
      headers: signed(),
    }),
  detail: (orderId: string) => Api.get(`v1/case/detail/${encodeURIComponent(orderId)}`, ServiceOrderEntity),
  servicePoReviewInfo: (body: Body) => post('v1/case/servicePoReviewInfo', body),

  bkFeedbackInfoSubmit: (body: Body) => post('v1/feedbackInfo/submit', body, { showLoading: true }),
  bkFeedbackInfoComplain: (body: Body) => post('v1/feedbackInfo/complain', body),
  historicalFeedbackInfo: (page: number) =>
    Api.get(`v1/feedbackInfo/historicalFeedbackInfo/${page}/10`, listOrNone(RepairFeedBackEntity)),

  partsPurchaseSubmit: (body: Body) => post('v1/partsPurchase/partsPurchaseSubmit', body),
  /** `state` "2" waits for a price, "0" for the user's decision, "1" is decided. */
  quotationList: (state: string, pageNo: number) =>
    Api.get('v1/partsPurchase/quotationList', listOrNone(RepairBuyListEntity), { query: { state, pageNo } }),
  quotationDetail: (purchaseId: string) =>
    Api.get(`v1/partsPurchase/quotationDetail/${encodeURIComponent(purchaseId)}`, QuotationEntity),
  /** `state` "0" agrees, "1" does not, for a `reason`. */
  quotationEnsure: (ID: string, state: string, reason?: string) =>
    post('v1/partsPurchase/quotationEnsure', { ID, state, reason }, { showLoading: true }),
};
