import { get, post, refuse } from '../area';
import { hour, toMinute } from '../store/Clock';
import { kept } from '../store/Store';

/** The plans that users have made, as they came. */
export const newPlans = kept(() => [] as Record<string, string | undefined>[]);

export default [
  get('v2/GET/getAutomaticPlanNumber', ({ store }) => [{ PlanNumber: `JH${8000 + newPlans(store).length}` }]),
  get('v4/imm/GET/getProductListChoose', ({ plant }) =>
    plant.products.map(({ id, no, name }) => ({ productId: id, productNo: no, productName: name })),
  ),
  /** The first product is put together from two others. */
  get('v2/GET/getBOMChildProduct', ({ plant: { products }, need }) => {
    const parts = need('productId') === products[0]!.id ? products.slice(1, 3) : [];
    return parts.map(({ id, name }, n) => ({ productId: id, productName: name, qty: n + 2 }));
  }),
  get('v4/imm/GET/productDetails', ({ plant, need }) => {
    const { material, colour } = plant.products.find(({ id }) => id === need('productId')) ?? refuse('产品不存在');
    return { headWeight: 2.5, weight: 12.5, spec: material, productColor: colour, productColorId: '1' };
  }),
  get('v1/GET/listCustomer', ({ plant }) =>
    [...new Set(plant.plans.map(({ customer }) => customer))].map((customerName) => ({ customerName })),
  ),
  get('v2/GET/calculationTaskDate', ({ need }) => {
    return { endTime: toMinute(Date.parse(need('startTime')) + (Number(need('qty')) / 100) * hour) };
  }),
  post('v2/POST/addPlan', ({ store, params }) => `P${newPlans(store).push(params)}`),
];
