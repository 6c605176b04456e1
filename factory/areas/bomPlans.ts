import { get, post, refuse, type Call } from '../area';
import { addPlan, editPlan, finishOf, partPlans, planOf, planRow } from './plans';
import { shareRow } from './processTasks';

const path = 'nimbra_cnc_produce_task/v1/cnc';

const partsFor = ({ plant, need }: Call) =>
  (plant.products.find(({ id }) => id === need('partId')) ?? refuse('产品不存在')).parts;

/** What a form says of each part: how many are made, and on which route. */
function writeParts(call: Call, whole: ReturnType<typeof planOf>) {
  for (const form of JSON.parse(call.need('childData')) as Record<string, string>[]) {
    const part = partPlans(call, whole).find(({ product }) => product.id === form.partId) ?? refuse('子产品不存在');
    editPlan({ ...call, params: form }, part);
  }
}

/** Plans of CNC plants for what is put together from several parts. Each part has a plan of its own, with its own route. */
export default [
  get(`${path}/GET/getBomProductList`, (call) =>
    partsFor(call).map(({ part, each }) => ({ productId: part.id, productName: part.name, productNo: part.no, qty: each })),
  ),
  get(`${path}/GET/calculationPlanDateBatch`, (call) => {
    const parts = JSON.parse(call.need('workOrderInfos')) as { partId: string; qty: string | null }[];
    return parts.map(({ partId, qty }) => finishOf({ ...call, params: { ...call.params, partId, qty: qty ?? '' } }));
  }),

  post(`${path}/POST/addBomPlan`, (call) => {
    const plan = addPlan({ ...call, params: { ...call.params, childData: undefined } }, partsFor(call));
    writeParts(call, plan);
    return { planId: plan.id };
  }),
  post(`${path}/POST/editBomPlan`, (call) => {
    const plan = planOf(call);
    editPlan(call, plan);
    writeParts(call, plan);
  }),
  get(`${path}/GET/getBomPlanDetail`, (call) => {
    const plan = planOf(call);
    return { ...planRow(plan, call), childData: partPlans(call, plan).map((part) => planRow(part, call)) };
  }),
  get(`${path}/GET/getBomPlanProcessDetail`, (call) =>
    partPlans(call, planOf(call)).flatMap((part) => part.processTasks.map((share) => shareRow(share, part, call))),
  ),
];
