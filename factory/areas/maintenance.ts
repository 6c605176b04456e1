/*
 * Serves the maintenance records of machines and moulds: a record waits in state "0", is under way
 * in "1" and has ended in "2", after which it can be approved or voided. Both targets run through
 * the same handlers, with paths and field names put together by a loop over the two. Records lie
 * in one list of the store and are changed in place, so the lists, counts and details show a
 * change at the next request. Other handlers book the spare parts that a maintenance uses and look
 * up parts in the archive.
 */
import type { Target } from '../../src/entity/Target';
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { shotsOf } from '../store/catalogue';
import { detailOf, doneOf, findItem, isWrong, leavesOf, refuseOpen, rowOf, writeDown } from '../store/checkItems';
import { day, toMinute } from '../store/Clock';
import { carePlans, hasBegun, type Maintenance, maintenances, newMaintenance, nextId } from '../store/maintenances';
import { type PlantType, plantTypes } from '../store/Plant';
import { exchange, spareParts, usedPart } from '../store/spareParts';
import { checkables } from '../store/spotChecks';
import type { Store } from '../store/Store';
import { inLanguage } from '../words';

const now = ({ store }: Call) => store.clock.now();
const toDay = (time: number) => toMinute(time).slice(0, 10);
/**
 * Refuses an unknown id, so callers can use the result at once. The field can be named because
 * deletion sends the id as recordId.
 */
const taskOf = ({ store, need }: Call, field = 'protectRecordId') =>
  maintenances(store).find(({ id }) => id === need(field)) ?? refuse('保养记录不存在');
/** The record, if what is to be done with it fits. */
function taskFor(call: Call, fits: (task: Maintenance) => boolean, field?: string) {
  // The state is tested when the action arrives, not when the page was loaded. If two users have
  // the same open record before them, the second to finish it gets the refusal.
  const task = taskOf(call, field);
  return fits(task) ? task : refuse('单据状态已变化，请刷新');
}
/**
 * Covers records that wait as well as those under way.
 */
const isOpen = ({ state }: Maintenance) => state !== '2';
const names = ({ people }: Maintenance) => people.map(({ name }) => name).join();

/** Machines of one workshop, as the lists ask for them; all for "0". */
const workshops: Record<string, string> = { '1': 'IMM', '2': 'CNC', '3': 'ASSEMBLY' };

/** Those that the filters of a request let through. */
function asked({ store, params, user }: Call, target: Target) {
  const { deviceId, moldId, planId, searchType, dataType } = params;
  const objectId = target === 'device' ? deviceId : moldId;
  // False for moulds and undefined for a searchType without an entry such as "0"; either way the
  // filter below lets records of all types through.
  const workshop = target === 'device' && workshops[searchType ?? ''];
  // A filter that is not sent lets everything pass, and planId may name several plans joined by
  // commas. With dataType "0" only the user's own records remain; `includes` compares objects, so
  // `people` must hold the very person objects that requests carry as `user`.
  return maintenances(store).filter(
    (task) =>
      task.target === target &&
      (!workshop || task.type === workshop) &&
      (!objectId || task.object.id === objectId) &&
      (!planId || planId.split(',').includes(task.plan.id)) &&
      (dataType !== '0' || task.people.includes(user)),
  );
}

/**
 * Progress is counted in leaves of the item tree, not in groups. The node id is the record's id
 * with an N in front, which itemsOf takes off again. What was written comes last and overrides
 * fields of the same name.
 */
const commonOf = ({ id, plan, object, items, isManual, isApproved, written }: Maintenance) => ({
  protectRecordId: id,
  protectPlanId: plan.id,
  protectNodeId: `N${id}`,
  number: object.number,
  picUrl: object.picture,
  allMoldPic: object.pictures,
  isManual: isManual ? '1' : '0',
  auditStatus: isApproved ? '1' : '0',
  protectedQty: String(doneOf(items).length),
  totalProtectQty: String(leavesOf(items).length),
  isError: leavesOf(items).some(isWrong) ? '1' : '0',
  ...written,
});

function taskRow(call: Call, task: Maintenance) {
  // A record without its own dueShots goes by the plan's shots, or by 0 if the plan names none.
  const { target, object, plan, due, dueShots = plan.shots ?? 0, isVoid, type, state } = task;
  // Shots are compared just while a record waits; once begun, it shows no overrun. With 10,300
  // shots made and 10,000 due, the row says 300模.
  const mould = state === '0' && call.store.plants.IMM.moulds.find(({ id }) => id === object.id);
  const shotsOver = mould ? shotsOf(call.store.plants.IMM, mould) - dueShots : 0;
  // Full days since the due time: 2.5 days late gives 2天. Less than a day gives 0 and a time still
  // to come a negative number, and both show an empty text.
  const late = Math.floor((now(call) - due) / day);
  return {
    ...commonOf(task),
    [target === 'device' ? 'macName' : 'moldName']: object.name,
    [target === 'device' ? 'deleted' : 'wasted']: isVoid ? '1' : '0',
    protectPlan: plan.name,
    protectPerson: names(task),
    operator: names(task),
    nextProtectDate: toDay(due),
    overProtectDuration: late > 0 ? inLanguage(call, `${late}天`) : '',
    ...(target === 'device'
      ? { systemType: type }
      : {
          deviceName: object.machineName,
          nextProtectMoldCount: String(dueShots),
          overMoldCount: shotsOver > 0 ? inLanguage(call, `${shotsOver}模`) : '',
        }),
  };
}

function recordOf(task: Maintenance) {
  const { target, object, plan, isVoid, needsScan, type, people } = task;
  // The start of two keys: a machine's record gets protectDeviceId and protectDeviceName, a
  // mould's protectMoldId and protectMoldName.
  const name = target === 'device' ? 'protectDevice' : 'protectMold';
  // The three work counts are fixed and belong together: 1302500 less 1204300 is 98200. They are
  // sent for IMM machines alone.
  return {
    ...commonOf(task),
    [`${name}Id`]: object.id,
    [`${name}Name`]: object.name,
    protectPlanName: plan.name,
    protectPerson: people.map((person) => ({ protectPersonId: person.id, protectPersonName: person.name })),
    wasted: isVoid ? '1' : '0',
    isCode: needsScan ? '1' : '0',
    systemType: type,
    ...(target === 'device' && type === 'IMM'
      ? { showWorkNum: '1', lastTotalWorkNum: '1204300', lastTotalWorkNumDiff: '98200', actualTotalWorkNum: '1302500' }
      : {}),
  };
}

function itemOf(call: Call) {
  const id = call.need('itemId');
  for (const task of maintenances(call.store)) {
    // An item's id begins with the id of its record, which spares a search through the trees of
    // other records. The prefix alone does not decide: for "M12-3" a record "M1" passes startsWith
    // too, but findItem finds nothing there and the loop goes on.
    const item = id.startsWith(task.id) && findItem(task.items, id);
    if (item) return { task, item };
  }
  return refuse('保养项不存在');
}
/** An item of a maintenance that has ended stays as it was found. */
function note(call: Call, conclusion?: string) {
  const { task, item } = itemOf(call);
  // Refused before writeDown, so the findings of an ended record are not touched.
  if (task.state === '2') refuse('保养已完成，不能修改');
  writeDown(item, call.params, conclusion);
  // Comes after the writing, so a note refused above does not count as a beginning.
  hasBegun(task, call.user, now(call));
}

/** The record or one of its groups: the record's own items are asked for by its plan's node. */
function itemsOf({ store, need }: Call) {
  // Takes off the N that commonOf puts before the id: "N17" leads to record "17".
  const id = need('pointCheckId').replace('N', '');
  const task = maintenances(store).find((one) => one.id === id) ?? refuse('保养记录不存在');
  const group = need('pid');
  // "0" asks for the top level of the tree. Any other pid names a group, and an unknown one, or an
  // item without items of its own, gives an empty list.
  return (group === '0' ? task.items : (findItem(task.items, group)?.items ?? [])).map(rowOf);
}

function update(call: Call) {
  const { store, params, need } = call;
  // Comes first, so that a record which has ended is refused before anything in it changes.
  const task = taskFor(call, isOpen);
  const { protectPersonId, protectNote, protectStartTime, protectEndTime } = params;
  const { written } = task;
  // Without ids the people stay as they were. Ids that match nobody are dropped, and the order is
  // that of store.people, not of the request.
  if (protectPersonId) task.people = store.people.filter(({ id }) => protectPersonId.split(',').includes(id));
  // They are always sent, but may be empty.
  written.protectStartTime = protectStartTime ?? need('protectStartTime');
  // `??` keeps an empty text as it was sent and calls `need` only when the field is absent. A
  // missing note, by contrast, leaves the earlier one in place.
  written.protectEndTime = protectEndTime ?? need('protectEndTime');
  written.protectNote = protectNote ?? written.protectNote;
}

function start(call: Call, target: Target) {
  const { store, need, params, user } = call;
  const id = need(target === 'device' ? 'protectDeviceId' : 'protectMoldId');
  // Moulds are looked for in the IMM plant, so sysType is asked for with machines only.
  const type = target === 'device' ? (need('sysType') as Maintenance['type']) : 'IMM';
  const plan = carePlans(store).find((one) => one.id === need('protectPlanId')) ?? refuse('保养计划不存在');
  // Here the node is that of the plan, as getPlanProtectNode hands it out: N and the plan's id.
  // The protectNodeId of an existing record is built from the record's id instead.
  if (need('protectNodeId') !== `N${plan.id}`) refuse('保养节点与计划不符');
  // A record started by hand is under way at once, without the waiting state, and due today.
  // isManual is also what allows it to be deleted later. An unknown object is refused while the
  // arguments are put together, before there is a record.
  const task = newMaintenance(store.names, {
    type,
    target,
    plan,
    object: checkables(store.plants[type], target).find((one) => one.id === id) ?? refuse('保养对象不存在'),
    due: store.clock.today,
    state: '1',
    isManual: true,
    people: store.people.filter((person) => need('protectPersonId').split(',').includes(person.id)),
    written: {
      protectStartTime: need('protectStartTime'),
      protectEndTime: '',
      protectNote: params.protectNote ?? need('protectNote'),
    },
  });
  // If none of the sent ids belongs to a person, the user who starts the maintenance takes it on.
  if (!task.people.length) task.people = [user];
  // Put in front, so that it heads the list of those under way.
  maintenances(store).unshift(task);
  return { recordId: task.id };
}

/** The plans that fit, those of all workshops when none is named; some machines have none of their own, and are offered all. */
function plansFor({ store, params }: Call, target: Target) {
  const templateList = carePlans(store)
    .filter((plan) => plan.target === target && (!params.sysType || plan.type === params.sysType))
    .map(({ id, name, items }) => ({ planId: id, planName: name, planItemFlag: items ? '1' : '0' }));
  // The id decides the flag alone, not the list: a deviceId ending in 3 gives hasTemplate "0" with
  // the same plans beside it. Without an id the flag is "1".
  return { hasTemplate: params[`${target}Id`]?.endsWith('3') ? '0' : '1', templateList };
}

/**
 * The middle part of a list's path and the state it shows: getPreDeviceProtectList gives the
 * machines' records in state "0".
 */
const states = { Pre: '0', Ing: '1', End: '2' };
const operations = (['device', 'mold'] as const).flatMap((target) => {
  // Lists and counts of machines are registered with `post` although their paths say GET, those of
  // moulds with `get`; the remaining handlers do not differ in this.
  const [base, Name, ask] = target === 'device' ? ['deviceProtect', 'Device', post] : ['moldProtect', 'Mold', get];
  return [
    ...Object.entries(states).map(([name, state]) =>
      ask(`${base}/v2/GET/get${name}${Name}ProtectList`, (call) => {
        const tasks = asked(call, target).filter((task) => task.state === state);
        return new Page(
          tasks.map((task) => taskRow(call, task)),
          call.need('pageIndex'),
        );
      }),
    ),
    ask(`${base}/v2/GET/get${target === 'device' ? 'Mac' : 'Mold'}MaintenanceTotalCount`, (call) => {
      // Goes through the same filters as the lists, so the two numbers agree with what the lists
      // hold. Ended records are not counted.
      const tasks = asked(call, target);
      const count = (state: string) => String(tasks.filter((task) => task.state === state).length);
      return { totalWaitMaintenance: count('0'), totalMaintenanceIng: count('1') };
    }),

    get(`${base}/v2/GET/get${Name}ProtectDetails`, (call) => recordOf(taskOf(call))),
    get(`${base}/v2/GET/get${Name}ProtectSubItems`, itemsOf),
    get(`${base}/v2/GET/get${Name}ProtectItemDetails`, (call) => ({ ...detailOf(itemOf(call).item), customContent: undefined })),
    post(`${base}/v2/POST/justSave${Name}ProtectItemConclusion`, (call) => note(call, call.params.conclusionId ?? '')),
    post(`${base}/v2/POST/submit${Name}ProtectResult`, (call) => note(call, call.params.pointConclusionId)),
    post(`${base}/v2/POST/update${Name}Protect`, update),
    post(`${base}/v2/POST/finish${Name}Protect`, (call) => {
      const task = taskFor(call, isOpen);
      // Stands before the first change, so that a refusal over an unfinished item leaves the
      // record open.
      refuseOpen(task.items);
      task.state = '2';
      // An end time that the user has already written is kept; an empty one becomes now.
      task.written.protectEndTime ||= toMinute(now(call));
    }),
    post(`${base}/v2/POST/delete${Name}MaintenanceRecord`, (call) => {
      const all = maintenances(call.store);
      // Two conditions: started by hand and not yet ended. Planned records cannot be removed this
      // way.
      const task = taskFor(call, (one) => isOpen(one) && one.isManual, 'recordId');
      // The task was found in this same list, so indexOf gives its true place.
      all.splice(all.indexOf(task), 1);
    }),
    post(`${base}/v1/POST/${target === 'device' ? 'auditMaintainEndNode' : 'auditMoldMaintain'}`, (call) => {
      // Needs a record that has ended, is not void and has no approval yet; a second approval is
      // therefore refused.
      taskFor(call, (task) => !isOpen(task) && !task.isVoid && !task.isApproved).isApproved = true;
    }),
    post(`${base}/v1/POST/${target === 'device' ? 'invalidMacMaintain' : 'invalidMoldMaintain'}`, (call) => {
      // An approved record can still be voided, but a void one can no longer be approved.
      taskFor(call, (task) => !isOpen(task) && !task.isVoid).isVoid = true;
    }),

    get(`${base}/v2/GET/get${Name}ProtectPlan`, (call) => plansFor(call, target).templateList),
    get(`${base}/v3/GET/get${Name}ProtectPlan`, (call) => plansFor(call, target)),
    get(`${base}/v2/GET/getPlanProtectNode`, (call) => [
      { nodeId: `N${call.need('planId')}`, nodeName: inLanguage(call, '第 1 次') },
    ]),
    post(`${base}/v2/POST/add${Name}Protect`, (call) => start(call, target)),
  ];
});

/** Spare parts that a maintenance has used: each is booked by itself. */
const usedParts = [
  post('v1/POST/saveSparePartRecord', ({ store, need, params }) => {
    const task = maintenances(store).find(({ id }) => id === need('objectId')) ?? refuse('保养记录不存在');
    const used = usedPart(store, need('spareId'), amountOf(need('quantity')), 'uncommitted');
    // With a relationId an earlier entry is to be changed, without one a new entry is added. The
    // search is limited to the parts of this maintenance.
    const known = task.spareParts.find(({ id }) => id === params.relationId);
    if (params.relationId && !known) return refuse('备件记录不存在');
    // Hands over the old entry and the new one together, so a change from 2 pieces to 5 is booked
    // as one exchange. It has to run before Object.assign below, which overwrites the old quantity
    // in `known`.
    exchange(store, known ? [known] : [], [used]);
    if (known) return Object.assign(known, used);
    const part = { id: nextId(), ...used };
    task.spareParts.push(part);
    return part;
  }),
  post('v1/POST/deleteSparePartRecord', ({ store, need }) => {
    const id = need('relationId');
    // The request names no maintenance, so all of them are searched. Where the part is not found
    // `gone` is empty and the list keeps its contents; an id that exists nowhere passes without a
    // refusal.
    for (const task of maintenances(store)) {
      const gone = task.spareParts.filter((part) => part.id === id);
      exchange(store, gone, []);
      task.spareParts = task.spareParts.filter((part) => !gone.includes(part));
    }
  }),
];

/**
 * Flattens the tree of targets, categories and parts, and keeps beside each part where it came
 * from, as the search filters by category and the detail needs the target too.
 */
const allParts = (store: Store) =>
  (['device', 'mold'] as const).flatMap((target) =>
    spareParts(store)[target].flatMap((category) => category.parts.map((part) => ({ part, target, category }))),
  );

/**
 * Looking up spare parts. The search joins name, number and spec into one text and compares in
 * lower case; without a keyword it looks for an empty text, which is found in each part.
 */
const archive = [
  get('v1/GET/getSparePartList', ({ store }) =>
    Object.values(spareParts(store)).flatMap((categories) => categories.map(({ id, name }) => ({ id, categoryName: name }))),
  ),
  get('v1/GET/getSpareList', ({ store, params: { categoryId, sparePartKeyWord = '' } }) =>
    allParts(store)
      .filter(({ category }) => !categoryId || category.id === categoryId)
      .map(({ part }) => part)
      .filter(({ name, no, spec }) => `${name}${no}${spec}`.toLowerCase().includes(sparePartKeyWord.toLowerCase()))
      .map(({ id, no, name, spec, quantity, unit }) => ({
        spareId: id,
        spareNo: no,
        spareName: name,
        spec,
        quantity: String(quantity),
        unit,
      })),
  ),
  get('v1/GET/findSpareDetial', (call) => {
    const { store, need } = call;
    const { part, target, category } = allParts(store).find(({ part }) => part.id === need('spareId')) ?? refuse('备件不存在');
    // Goes by the category, not by the single part: a plant type fits if one of its faults names
    // any part of this category as used. The first fitting type supplies the machines, and IMM
    // stands in when none fits.
    const isUsedIn = (type: PlantType) =>
      store.names.faults[type].some(([, , , , used]) => category.parts.some(({ name }) => name === used));
    const { machines } = store.plants[plantTypes.find(isUsedIn) ?? 'IMM'];
    // Chooses moulds by their position in the list: a part number ending in 23 gets those at 3,
    // 23, 43 and so on, as 23 % 20 is 3. Should the last two characters not be digits, NaN matches
    // no mould.
    const moulds = store.plants.IMM.moulds.filter((_, n) => n % 20 === Number(part.no.slice(-2)) % 20);
    // Moulds are listed for parts of moulds and models for parts of machines; the other field
    // stays empty. The Set leaves one entry for machines of the same model.
    return {
      spareName: part.name,
      spareNo: part.no,
      parentName: category.name,
      quantity: `${part.quantity} ${part.unit}`,
      spec: part.spec,
      safeQuantity: String(part.safe),
      suitMold: target === 'mold' ? moulds.map(({ no }) => no).join() : '',
      suitEquipment: target === 'device' ? [...new Set(machines.map(({ model }) => model))].join() : '',
      position: store.names.sparePartPlace(part.no.slice(-2)),
      comment: '',
    };
  }),
];

export default [...operations, ...usedParts, ...archive];
