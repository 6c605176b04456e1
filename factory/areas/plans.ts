/*
 * Lists, shows, creates, edits and deletes production plans, and answers what the forms ask while
 * they are filled in. A plan may have parts, which are plans of their own that point to it as
 * their parent; its state is not stored but worked out from its parts or tasks each time. Forms go
 * through write, which sets the plan's own fields and also keeps the raw input; planRow later
 * merges that input into the record it sends. Creating and editing then let layOut and the process
 * tasks follow the new values.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { colorIdOf, machinesFor, mouldName, proceduresOf, workFor } from '../store/catalogue';
import { day, toMinute } from '../store/Clock';
import { freeFrom, openQuantity, removePlan } from '../store/dispatch';
import { materialFor, materialsOf, pigmentOf, rounded, weightsOf } from '../store/materials';
import type { Part, Plan } from '../store/Plant';
import { countOfPlans, layOut, newPlan, padded } from '../store/seed';
import { inLanguage } from '../words';
import { mouldsFor } from './moulds';
import { ofTasks, taskRow } from './task';

/**
 * The field can be named because a request about a part's plan sends the whole plan's id under
 * another name.
 */
export const planOf = ({ plant, need }: Call, field = 'planId') =>
  plant.plans.find(({ id }) => id === need(field)) ?? refuse('计划单不存在');
/**
 * The link runs from part to whole only, so parts are found by searching all plans of the plant.
 */
export const partPlans = ({ plant }: Pick<Call, 'plant'>, plan: Plan) => plant.plans.filter(({ parent }) => parent === plan);

/** "0" to be scheduled, "1" scheduled, "2" completed, "3" in between. */
export function planStateOf(call: Pick<Call, 'plant'>, plan: Plan): string {
  // A plan with parts takes its state from them, and its own tasks are not looked at. Parts that
  // agree pass their state on; parts in "1" and "2" give "3".
  const parts = partPlans(call, plan).map((part) => planStateOf(call, part));
  if (parts.length) return new Set(parts).size === 1 ? parts[0]! : '3';
  const tasks = call.plant.tasks.filter((task) => task.plan === plan);
  if (!tasks.length) return '0';
  // Quantity still open outweighs the state of the tasks: a plan whose tasks are all finished
  // stays in between until the rest is assigned too.
  if (openQuantity(call.plant, plan) > 0) return '3';
  return tasks.every(({ state }) => state === '3') ? '2' : '1';
}
/** What the filter of the list calls these states, "0" for all. */
const filterCodes: Record<string, string> = { '1': '0', '2': '1', '3': '2', '4': '3' };

/**
 * The list's search also looks through these entries, so what is added here becomes searchable,
 * titles included.
 */
const infoOf = (plan: Plan, call: Call) =>
  inLanguage(call, [
    { title: '计划单号', content: plan.no, iconType: 'planNo' },
    { title: '计划数量', content: String(plan.quantity), iconType: 'taskQty' },
    { title: '订单编号', content: plan.orderNo, iconType: 'orderNo' },
    { title: '客户名称', content: plan.customer, iconType: 'customerName' },
    { title: '计划开始时间', content: toMinute(plan.start), iconType: 'taskStartTime' },
  ]);

/** What a new plan calls the fields of its record. */
const recordNames: Record<string, string> = {
  planCompletionDate: 'planEndDate',
  productColor: 'productColorId',
  productColorName: 'productColor',
  materialNumber: 'materialNo',
  numberOfColorPowder: 'colorPowderNo',
  nameOfColorPowder: 'colorPowderName',
  materialQuantity: 'plannedSingleAccessVolume',
};

/** What was written into forms, under the names of the record. */
const writtenOf = ({ written }: Plan) =>
  Object.fromEntries(Object.entries(written).map(([name, value]) => [recordNames[name] ?? name, value]));

/** A plan under all the names that lists, details and forms read. */
export function planRow(plan: Plan, call: Call) {
  const { product, quantity, urgent, route } = plan;
  const open = openQuantity(call.plant, plan);
  const pigment = pigmentOf(product);
  // The order of this object is a rule. Fields above the spread are defaults that a form's input
  // replaces, such as colour, material and end date. Fields below it come from the plan itself and
  // win over whatever a form sent under the same name, such as state or quantity.
  return {
    color: product.color,
    productColor: product.color,
    productColorId: colorIdOf(product),
    materialNo: materialsOf(product)[0]?.no,
    materialName: product.material,
    colorPowderNo: pigment?.no,
    colorPowderName: pigment?.name,
    spec: product.material,
    specificationModel: product.material,
    productWeight: String(weightsOf(product).piece),
    plannedSingleAccessVolume: rounded(materialFor(product, quantity)),
    endTime: toMinute(plan.due),
    planFinishDate: toMinute(plan.due),
    planEndDate: toMinute(plan.due),
    ...writtenOf(plan),
    planId: plan.id,
    planNo: plan.no,
    name: product.name,
    productId: product.id,
    productName: product.name,
    productNo: product.no,
    partId: product.id,
    url: product.pictures[0],
    productPic: product.pictures[0],
    allProductPic: product.pictures.join(),
    state: planStateOf(call, plan),
    planState: planStateOf(call, plan),
    urgent: urgent ? '1' : '0',
    isSubProducts: partPlans(call, plan).length ? '1' : '0',
    plannedQuantity: String(quantity),
    planQty: String(quantity),
    qty: String(quantity),
    assignedAmount: String(quantity - open),
    unallocatedQty: String(open),
    distributableQuantity: String(open),
    orderNo: plan.orderNo,
    customerName: plan.customer,
    processRouteId: route?.id,
    processRouteName: route?.name,
    createDate: toMinute(plan.createdAt),
    startTime: toMinute(plan.start),
    planStartDate: toMinute(plan.start),
    contentList: infoOf(plan, call),
    customVo: JSON.parse(plan.written.customs ?? '[]') as unknown,
    allowEdit: planStateOf(call, plan) === '2' ? '0' : '1',
    allHasProduction: partPlans(call, plan).some((part) => planStateOf(call, part) === '0') ? '1' : '0',
  };
}

/** What lists say of a plan: they leave out its route, for instance, and whoever wants to know that asks for the plan itself. */
function listed(plan: Plan, call: Call, ...more: string[]) {
  const fields = ['planId', 'planNo', 'name', 'productName', 'productNo', 'url', 'allProductPic', 'color', 'orderNo', 'state'];
  const amounts = ['plannedQuantity', 'assignedAmount', 'unallocatedQty'];
  // The whole record is built first and then cut down to the names asked for, so lists and details
  // cannot disagree about a value.
  const row: Record<string, unknown> = planRow(plan, call);
  return Object.fromEntries([...fields, ...amounts, 'contentList', ...more].map((name) => [name, row[name]]));
}

/** The state of a part's plan: "0" to be scheduled, "1" in between, "2" scheduled, "3" in production, "4" completed. */
function partState(call: Call, plan: Plan) {
  const state = planStateOf(call, plan);
  // The codes differ from those of planStateOf: its "2" becomes "4" here and its "3" becomes "1".
  // A fully scheduled plan is split further, by whether one of its tasks is in state "2".
  if (state !== '1') return { '0': '0', '2': '4', '3': '1' }[state];
  return call.plant.tasks.some((task) => task.plan === plan && task.state === '2') ? '3' : '2';
}

function planList(call: Call) {
  const { plant, need, params } = call;
  // "0" has no entry in the table, so the result is undefined and the state is not filtered. A
  // filter of "2" finds plans in state "1".
  const wanted = filterCodes[need('state')];
  const { startDate, endDate, searchContent } = params;
  // Parts are left out, as they are listed under their whole. A day is added to the end date so
  // that plans starting during that day still count.
  const plans = plant.plans.filter(
    (plan) =>
      !plan.parent &&
      (!wanted || planStateOf(call, plan) === wanted) &&
      (!startDate || plan.start >= Date.parse(startDate)) &&
      (!endDate || plan.start < Date.parse(endDate) + day) &&
      (!searchContent || JSON.stringify([plan.product.name, plan.product.no, infoOf(plan, call)]).includes(searchContent)),
  );
  // Filtering made a new array, so sorting it leaves the plant's own order alone. Mode "1" puts
  // the earliest start first, other modes the newest plan.
  plans.sort((a, b) => (params.mode === '1' ? a.start - b.start : b.createdAt - a.createdAt));
  const page = new Page(plans, params.pageIndex);
  // Full rows are built for the plans of this page alone, after sorting and cutting. They replace
  // the page's data and leave its counts as they are.
  const data = page.data.map((plan) => listed(plan as Plan, call, 'urgent', 'isSubProducts', 'createDate'));
  return Object.assign(page, { data });
}

/** What forms say of a plan. */
function write(plan: Plan, call: Call) {
  // What belongs to the request rather than to the plan is taken out, because everything left is
  // kept in the plan's written input at the end.
  const { key: _key, systemType: _type, language: _language, planId: _id, ...sent } = call.params;
  const { planSingleNumber, planNo = planSingleNumber, orderNumber, orderNo = orderNumber, customerName, urgent } = sent;
  // Forms name the quantity in four ways, and the first one present counts. A missing, unreadable
  // or zero quantity leaves the plan's own in place.
  const quantity = Number(sent.qty ?? sent.planQuantity ?? sent.planQty ?? sent.plannedQuantity);
  if (planNo) plan.no = planNo;
  // An empty text clears the order number and the customer, while an empty plan number above is
  // ignored. A field that was not sent changes nothing.
  if (orderNo !== undefined) plan.orderNo = orderNo;
  if (customerName !== undefined) plan.customer = customerName;
  if (urgent) plan.urgent = urgent === '1' || urgent === 'true';
  if (quantity) plan.quantity = quantity;
  plan.product = call.plant.products.find(({ id }) => id === sent.productId) ?? plan.product;
  // An absent or unreadable date parses to NaN, and the plan keeps its start.
  plan.start = Date.parse(sent.planStartDate ?? '') || plan.start;
  // Merged into earlier input, so a form that sends a few fields does not lose those written
  // before.
  Object.assign(plan.written, sent);
}

/** Makes a plan from a form, and those of its parts. */
export function addPlan(call: Call, parts?: Part[]) {
  const { plant, store, params } = call;
  const productId = params.productId ?? params.partId;
  const product = plant.products.find(({ id }) => id === productId) ?? refuse('产品不存在');
  // Refused before anything is added, so a failed request leaves no half-made plan behind.
  if (!(params.planSingleNumber ?? params.planNo)) refuse('计划单号不能为空');
  const now = store.clock.now();
  const basis = newPlan(plant, product, now);
  // An assembly plan may get its route later.
  const route =
    plant.routes.find(({ id }) => id === params.processRouteId) ?? (call.type === 'ASSEMBLY' ? undefined : basis.route);
  // Starting values for what the form may leave out. The due time stays a week from now, though an
  // end date from the form is what planRow shows.
  const plan: Plan = {
    ...basis,
    route,
    createdAt: now,
    no: basis.id,
    orderNo: '',
    customer: '',
    quantity: 0,
    due: now + 7 * day,
  };
  // The form is applied first, so that layOut gets the plan with its final product, quantity and
  // start. The quantities of the parts come last, since they are set on plans looked up by their
  // parent.
  write(plan, call);
  plant.plans.push(plan);
  layOut(plant, plan, parts);
  for (const { productId: part, taskQty } of JSON.parse(params.childData ?? '[]') as Record<string, string>[]) {
    const own = partPlans(call, plan).find(({ product }) => product.id === part);
    // A part keeps its quantity when the form sends zero or something unreadable for it.
    if (own) own.quantity = Number(taskQty) || own.quantity;
  }
  return plan;
}

/** What a form changes of a plan; another route gives it other steps. */
export function editPlan(call: Call, plan = planOf(call)) {
  if (planStateOf(call, plan) === '2') refuse('计划单已完成，不能修改');
  // Remembered before write changes it, to tell below whether the quantity is a new one.
  const { quantity } = plan;
  write(plan, call);
  const route = call.plant.routes.find(({ id }) => id === call.params.processRouteId);
  // Another route lays the plan out again; otherwise a new quantity is passed on to each step.
  // Changing 500 to 800 sets every process task to 800. An unknown or missing route id counts as
  // no change.
  if (route && route !== plan.route) {
    plan.route = route;
    layOut(call.plant, plan, []);
  } else if (plan.quantity !== quantity) for (const share of plan.processTasks) share.quantity = plan.quantity;
}

/** When something will be made; of several parts, each has a machine. */
export const finishOf = ({ store, plant, params }: Pick<Call, 'store' | 'plant' | 'params'>) => {
  const { partId, processRouteId, processTaskId, qty = '' } = params;
  const start = Date.parse(params.startTime ?? params.planStartDate ?? '') || store.clock.now();
  // Serves as a source for the product when no part id is sent: first the route, then the plan
  // that contains the process task.
  const whole =
    plant.routes.find(({ id }) => id === processRouteId) ??
    plant.plans.find(({ processTasks }) => processTasks.some(({ id }) => id === processTaskId));
  const ids = partId?.split(',') ?? [whole?.product.id];
  // Ids and quantities are paired by position: parts "a,b" with "100,200" mean 100 of a and 200 of
  // b. An empty text still splits into one entry, so the maximum below has a number to work on.
  const times = qty.split(',').map((quantity, n) => {
    const product = plant.products.find(({ id }) => id === ids[n]);
    return product ? workFor(product, Number(quantity) || 0) : 0;
  });
  // The longest time counts, not the sum, because the parts are made side by side: two and five
  // hours end after five.
  const endTime = toMinute(start + Math.max(...times));
  return { endTime, planFinishDate: endTime, onOff: true };
};

/**
 * Braces in a path stand for alternatives, so one handler can serve several plant types or
 * versions.
 */
export default [
  get('v3/GET/planList', (call) => {
    const page = planList(call);
    // This version expects the rows one level deeper, while the handler after it sends the same
    // page as it is.
    return Object.assign(page, { data: { planlist: page.data } });
  }),
  get('nimbra_cnc_produce_task/v1/{cnc,assembly}/GET/planList', planList),
  get('{v2,nimbra_cnc_produce_task/v1/cnc}/GET/getPlanDetails', (call) => planRow(planOf(call), call)),
  get('nimbra_cnc_produce_task/v2/assembly/GET/getPlanById', (call) => planRow(planOf(call), call)),
  get('v1/GET/subPlanList', (call) => ({
    planlist: partPlans(call, planOf(call)).map((plan) => ({ ...listed(plan, call), planState: partState(call, plan) })),
  })),
  get('v2/GET/plannedDistribution', (call) => {
    const plan = planOf(call);
    const tasks = call.plant.tasks.filter((task) => task.plan === plan);
    const { planId: _, ...row } = planRow(plan, call);
    return { ...row, taskList: tasks.map((task) => taskRow(task, call)) };
  }),

  post('v2/POST/newPlan', (call) => addPlan(call).id),
  post('nimbra_cnc_produce_task/{v1/cnc/POST/newPlan,v2/assembly/POST/addProducePlan}', (call) => ({
    planId: addPlan(call, []).id,
  })),
  post('{v2/POST/editPlan,nimbra_cnc_produce_task/{v1/cnc/POST/editPlan,v2/assembly/POST/editProducePlan}}', (call) =>
    editPlan(call),
  ),
  post(ofTasks('POST/deletePlan'), (call) => removePlan(call.plant, planOf(call))),
  post('v1/POST/deleteSubPlan', (call) => {
    const whole = planOf(call, 'parentPlanId');
    const ids = call.need('planId').split(',');
    // Searching among the parts of this plan means that ids of other plans are ignored.
    for (const part of partPlans(call, whole).filter(({ id }) => ids.includes(id))) removePlan(call.plant, part);
    // Asked again after the removals: once the last part is gone, the whole goes too.
    if (!partPlans(call, whole).length) removePlan(call.plant, whole);
  }),

  // What forms ask while they are filled in.
  get(ofTasks('GET/getAutomaticPlanNumber'), ({ plant }) => [{ PlanNumber: `JH${padded(8000 + countOfPlans(plant), 5)}` }]),
  get('v2/GET/getBOMChildProduct', ({ store, plant, need }) => {
    const product = plant.products.find(({ id }) => id === need('productId')) ?? refuse('产品不存在');
    return product.parts.map(({ part, each }) => {
      // The first suitable mould and its first machine are proposed. Without a mould there is no
      // machine either, and these fields stay undefined.
      const [mould] = mouldsFor(store, part);
      const [machine] = mould ? machinesFor(plant, mould.id) : [];
      return {
        productId: part.id,
        productName: part.name,
        productNo: part.no,
        qty: each,
        output: part.pieces,
        relMoldId: mould?.id,
        relMoldName: mould && mouldName(mould),
        deviceId: machine?.id,
        deviceName: machine?.name,
        connectWay: '1',
      };
    });
  }),
  get('{v1,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/listCustomer', ({ plant }) =>
    [...new Set(plant.plans.map(({ customer }) => customer).filter(Boolean))].map((customerName) => ({ customerName })),
  ),
  get(ofTasks('GET/calculatePlanStartTime'), ({ plant, need }) => {
    const machine = plant.machines.find(({ id }) => id === need('macId')) ?? refuse('设备不存在');
    return { startTime: toMinute(freeFrom(machine)) };
  }),
  get('{v2,nimbra_cnc_produce_task/v1/cnc}/GET/calculationTaskDate', finishOf),
  get('nimbra_cnc_produce_task/v2/assembly/GET/calculatePlanFinishDate', finishOf),

  get('nimbra_cnc_info_manage/v1/{cnc,assembly}/GET/getTddocRouteList', ({ plant, params }) =>
    plant.routes
      .filter(({ product }) => !params.productId || product.id === params.productId)
      .map(({ id, name, product }) => ({
        tdDocRouteId: id,
        tdDocRouteName: name,
        productId: product.id,
        productName: product.name,
      })),
  ),
  // Those of one route, or all. Their fields are spelled otherwise than in work centres, as servers do it both ways.
  get('nimbra_cnc_info_manage/v1/{cnc,assembly}/GET/getProcedureList', ({ plant, params }) => {
    const route = plant.routes.find(({ id }) => id === params.tdDocRouteId);
    // Without a route id, or with an unknown one, the procedures of the whole plant are sent.
    const procedures = route ? route.workCentres.flatMap((centre) => centre.procedures) : proceduresOf(plant);
    return procedures.map(({ id, no, name, kind }) => ({
      processId: id,
      processNo: no,
      processName: name,
      procedureType: kind,
    }));
  }),
  get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkCenterByTdDocId', ({ plant, need }) => {
    const route = plant.routes.find(({ id }) => id === need('tdDocId')) ?? refuse('工艺路线不存在');
    return route.workCentres.map(({ id, name, procedures }) => ({
      workCenterId: id,
      workCenterName: name,
      workCenterMergeId: id,
      procedureList: procedures.map(({ id, no, name }) => ({ procedureId: id, procedureNo: no, procedureName: name })),
    }));
  }),
];
