import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { Api, type Values } from '../Api';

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
  /** `isDefault` "1" when a form opens, "0" when the user asks for a number. */
  getAutomaticPlanNumber: (isDefault: '0' | '1') =>
    Api.get('v2/GET/getAutomaticPlanNumber', entity({ PlanNumber: text }).list, { query: { isDefault } }),
  getBomChildProduct: (productId: string | null) => Api.get('v2/GET/getBOMChildProduct', BomChild.list, { query: { productId } }),
  getProductDetails: (productId: string | null) => Api.get('v4/imm/GET/productDetails', ProductDetail, { query: { productId } }),
  getCustomers: (partId: string | null) =>
    Api.get('v1/GET/listCustomer', entity({ customerName: text }).list, { query: { partId } }),
  getFinishTime: (query: { startTime: string; partId: string | null; qty: string | null }) =>
    Api.get('v2/GET/calculationTaskDate', entity({ endTime: text }), { query }),
  addPlan: (form: Values) => Api.post('v2/POST/newPlan', text, { form, showLoading: true, showLoadingDelay: 0 }),
};
