import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { Api, type RequestOptions, type Values } from '../Api';

/** A part of a product, and how many of them go into one. */
export const BomChild = entity({ productId: text, productName: text, qty: text });
export type BomChild = RecordOf<typeof BomChild>;
export const ProductDetail = entity({
  headWeight: text,
  weight: text,
  spec: text,
  materialId: text,
  materialName: text,
  tonerId: text,
  tonerName: text,
  productColor: text,
  productColorId: text,
});
export type ProductDetail = RecordOf<typeof ProductDetail>;

/** The plans of a moulding plant. */
export const PlanOrderApi = {
  getProducts: (options?: RequestOptions) =>
    Api.get('v4/imm/GET/getProductListChoose', entity({ id: named('productId', text), name: named('productName', text) }).list, {
      showLoading: true,
      ...options,
    }),
  /** `isDefault` "1" when a form opens, "0" when the user asks for a number. */
  getAutomaticPlanNumber: (isDefault: '0' | '1', options?: RequestOptions) =>
    Api.get('v2/GET/getAutomaticPlanNumber', entity({ PlanNumber: text }).list, { query: { isDefault }, ...options }),
  getBomChildProduct: (productId: string | null, options?: RequestOptions) =>
    Api.get('v2/GET/getBOMChildProduct', BomChild.list, { query: { productId }, ...options }),
  getProductDetails: (productId: string | null, options?: RequestOptions) =>
    Api.get('v4/imm/GET/productDetails', ProductDetail, { query: { productId }, ...options }),
  getCustomers: (partId: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/listCustomer', entity({ customerName: text }).list, { query: { partId }, ...options }),
  getFinishTime: (query: { startTime: string; partId: string | null; qty: string | null }, options?: RequestOptions) =>
    Api.get('v2/GET/calculationTaskDate', entity({ endTime: text }), { query, ...options }),
  addPlan: (form: Values, options?: RequestOptions) =>
    Api.post('v2/POST/addPlan', text, { form, showLoading: true, showLoadingDelay: 0, ...options }),
};
