/*
 * Runs the regular checks of machines and moulds: lists them, records what is found item by item,
 * finishes, reviews or voids them, and merges checks of several machines into one. A check goes
 * from state 0, not begun, over 1 to 2, finished, and notes are accepted until then. The
 * operations are the same for both kinds of object and are built from one table of names. A merged
 * check keeps its parts, which stay in the store but are hidden from the lists as long as it
 * exists.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, post, refuse } from '../area';
import { detailOf, doneOf, findItem, isWrong, leavesOf, refuseOpen, rowOf, writeDown } from '../store/checkItems';
import { toMinute } from '../store/Clock';
import {
  checkables,
  type Checked,
  checkTemplates,
  hasFound,
  newSpotCheck,
  type SpotCheck,
  spotChecks,
} from '../store/spotChecks';
import { kept } from '../store/Store';
import { namesIn } from '../words';

/** Which mould checks the lists show: "0" those of the day, "1" all. */
const shownMoulds = kept(() => ({ value: '0' }));

/**
 * Keeps the first ten characters, the date, so that it can be compared with the day in a request.
 */
const toDay = (time: number) => toMinute(time).slice(0, 10);
/**
 * The name of the field can be given because reviewing and voiding send the id under another one,
 * which differs between machines and moulds.
 */
const checkOf = ({ store, need }: Call, field = 'pointCheckId') =>
  spotChecks(store).find(({ id }) => id === need(field)) ?? refuse('点检任务不存在');

/** The check, if what is to be done with it fits. */
function checkFor(call: Call, fits: (check: SpotCheck) => boolean, field?: string) {
  // An unknown id and a check in an unfit state are refused with different messages, the second
  // asking the user to refresh.
  const check = checkOf(call, field);
  return fits(check) ? check : refuse('单据状态已变化，请刷新');
}
/**
 * True for checks not begun as well as for those under way.
 */
const isOpen = ({ state }: SpotCheck) => state !== '2';

/**
 * The same object under the field names of its kind. For a mould, deviceName is the machine that
 * it belongs to, not its own name.
 */
const objectOf = ({ id, name, number, picture, pictures, machineName }: Checked, target: Target) =>
  target === 'device'
    ? { deviceId: id, deviceName: name, devicePic: picture, number }
    : { moldId: id, moldName: name, moldPic: picture, allMoldPic: pictures, number, deviceName: machineName };

/**
 * Progress is counted in leaves, the items without others below them, so headings do not add to
 * the total. One wrong leaf marks the whole check as faulty.
 */
function commonOf(check: SpotCheck) {
  const { id, template, items, by, at, isVoid, review } = check;
  return {
    pointCheckId: id,
    checkType: template.shift,
    templateName: template.name,
    templateId: template.id,
    qtyInspected: String(doneOf(items).length),
    totalQtyTestItems: String(leavesOf(items).length),
    lastProsecutor: by?.name ?? '',
    checkTime: by ? toMinute(at) : '',
    wasted: isVoid ? '1' : '0',
    reviewType: review,
    isError: leavesOf(items).some(isWrong) ? '1' : '0',
  };
}
function taskRow(check: SpotCheck, call: Call) {
  // A merged check has several objects but fills one row: names and numbers are put together, as
  // "3,7" for two of them, while id and picture are those of the first.
  const [first] = check.objects;
  const name = namesIn(call, check.objects);
  return {
    ...objectOf({ ...first!, name, number: check.objects.map(({ number }) => number).join() }, check.target),
    ...commonOf(check),
    produceDate: check.target === 'mold' ? toDay(check.date) : undefined,
  };
}

/** Those that the filters of a request let through. */
function asked({ store, type, params }: Call, target: Target) {
  // Two names are in use for the template; templateId wins if both are sent.
  const { pointCheckTime, macId, moldId, tempId, templateId = tempId } = params;
  const objectId = target === 'device' ? macId : moldId;
  // The setting lifts the restriction to a day for moulds, while machines are always filtered by
  // the day if one is sent.
  const showsAll = target === 'mold' && shownMoulds(store).value === '1';
  const all = spotChecks(store);
  // Checks that have gone into a merged one. They remain in the store, so without this they would
  // be listed twice, and they come back to the lists by themselves once the merged check is gone.
  const merged = new Set(all.flatMap(({ parts }) => parts));
  return all.filter(
    (check) =>
      check.target === target &&
      check.type === type &&
      !merged.has(check) &&
      (showsAll || !pointCheckTime || toDay(check.date) === pointCheckTime) &&
      (!objectId || check.objects.some(({ id }) => id === objectId)) &&
      (!templateId || templateId.split(',').includes(check.template.id)),
  );
}

const now = ({ store }: Call) => store.clock.now();

/**
 * Item ids begin with the id of their check, which spares a search through checks that cannot
 * contain the item. The prefix alone proves nothing, as one check id may be the beginning of
 * another, so the loop goes on until an item is really found.
 */
function itemOf(call: Call) {
  const id = call.need('itemId');
  for (const check of spotChecks(call.store)) {
    const item = id.startsWith(check.id) && findItem(check.items, id);
    if (item) return { check, item };
  }
  return refuse('点检项不存在');
}
/** An item of a check that has ended stays as it was found. */
function note(call: Call, conclusion?: string) {
  // Saving and submitting both end up here and differ in the parameter from which the conclusion
  // is taken. The state is tested before anything is written down.
  const { check, item } = itemOf(call);
  if (check.state === '2') refuse('点检已完成，不能修改');
  writeDown(item, call.params, conclusion);
  hasFound(check, call.user, now(call));
}

/**
 * Creates a check outside the schedule, for one or several objects separated by commas. It is
 * under way at once, in the user's name, and being manual it can be deleted while open.
 */
function start(call: Call, target: Target) {
  const ids = call.need(target === 'device' ? 'deviceId' : 'moldId').split(',');
  const check = newSpotCheck(call.store.names, {
    target,
    type: call.type,
    template: checkTemplates(call.store).find(({ id }) => id === call.need('templateId')) ?? refuse('点检模板不存在'),
    objects: checkables(call.plant, target).filter(({ id }) => ids.includes(id)),
    date: call.store.clock.today,
    isManual: true,
    state: '1',
    by: call.user,
    at: now(call),
  });
  spotChecks(call.store).unshift(check);
  return { pointCheckId: check.id };
}

function merge(call: Call) {
  const ids = call.need('pointCheckIds').split(',');
  const parts = spotChecks(call.store).filter(({ id }) => ids.includes(id));
  // Merging needs checks that nobody has begun and that share one template, as the items of the
  // merged check come from it. Ids that are not found are passed over; if none remains, join
  // refuses.
  if (parts.some(({ state, template }) => state !== '0' || template !== parts[0]!.template)) refuse('所选点检任务不能合并');
  return { pointCheckId: join(call, parts).id };
}
/** One check for all machines of several. */
function join({ store }: Call, parts: SpotCheck[]) {
  // Type, template and date come from the first part and hold for all. An empty list has no first
  // part, so the default refuses it.
  const [{ type, target, template, date } = refuse('请选择点检任务')] = parts;
  const objects = parts.flatMap((part) => part.objects);
  const check = newSpotCheck(store.names, { type, target, template, date, parts, objects });
  spotChecks(store).unshift(check);
  return check;
}
/**
 * Replaces the merged check by a new one without the parts named. From A, B and C without B comes
 * a check of A and C, and B is listed on its own again since no merged check holds it any more.
 */
function takeOut(call: Call) {
  const check = checkOf(call);
  const gone = call.need('pointCheckRecordIds').split(',');
  const all = spotChecks(call.store);
  all.splice(all.indexOf(check), 1);
  const left = join(
    call,
    check.parts.filter(({ id }) => !gone.includes(id)),
  );
  const { state, by, at } = check;
  // What was found is found of the others, too: under the ids of the new check.
  leavesOf(left.items).forEach((item, n) => Object.assign(item, { ...leavesOf(check.items)[n], id: item.id }));
  // Carries over how far the check had got, as join makes one that has not been begun.
  Object.assign(left, { state, by, at });
  return { pointCheckId: left.id };
}

function remove(call: Call) {
  const all = spotChecks(call.store);
  // Checks from the schedule cannot be deleted, and neither can manual ones that are finished;
  // those can be voided instead.
  const check = checkFor(call, (one) => isOpen(one) && one.isManual);
  all.splice(all.indexOf(check), 1);
}

/** What differs between machines and moulds: where an operation is found, and what it is called. */
const twins = {
  device: {
    base: 'deviceTally/{v2,v1/cnc,v1/assembly}',
    detail: 'deviceTally/{v3,v1/cnc,v1/assembly}',
    later: 'deviceTally/v1{,/cnc,/assembly}',
    templates: 'deviceTally/{v3,v2/cnc,v1/assembly}/GET/getListOfCheckTemplates',
    tasks: 'getListPointCheckTasks',
    counts: 'getPointCheckTaskQty',
    items: 'getPointCheckTask',
    item: 'getPointCheckDetails',
    save: 'justSavePointCheckItemConclusion',
    submit: 'submitPointCheckResult',
    finish: 'finishPointCheck',
    add: 'addTemporaryCheck',
    invalidate: 'invalidMacCheck',
    reviewed: 'macCheckId',
    objects: 'devices',
  },
  mold: {
    base: 'moldTally/v2',
    detail: 'moldTally/v3',
    later: 'moldTally/v1',
    templates: 'moldTally/v3/GET/getMoldListOfCheckTemplates',
    tasks: 'getListMoldPointCheckTasks',
    counts: 'getMoldPointCheckTaskQty',
    items: 'getMoldPointCheckTask',
    item: 'getMoldPointCheckDetails',
    save: 'justSaveMoldPointCheckItemConclusion',
    submit: 'submitMoldPointCheckResult',
    finish: 'finishMoldPointCheck',
    add: 'addMoldTemporaryCheck',
    invalidate: 'invalidMoldCheck',
    reviewed: 'moldCheckId',
    objects: 'molds',
  },
};

/**
 * Builds the whole set of operations twice, with names from the table above. A rule changed here
 * holds for machines and moulds alike, unless it looks at the target.
 */
const operations = (['device', 'mold'] as const).flatMap((target) => {
  const twin = twins[target];
  return [
    get(twin.templates, ({ store, type }) => {
      // Templates for moulds are offered whatever the type of plant, those for machines just in
      // their own.
      const templateList = checkTemplates(store)
        .filter((template) => template.target === target && (target === 'mold' || template.type === type))
        .map(({ id, name, shift, items }) => ({ templateId: id, name, checkType: shift, templateItemFlag: items ? 1 : 0 }));
      // The assembly pages expect the bare list, the others an object around it.
      return type === 'ASSEMBLY' ? templateList : { hasTemplate: '1', templateList };
    }),
    get(`${twin.base}/GET/${twin.tasks}`, (call) => {
      const state = call.need('status');
      return asked(call, target)
        .filter((check) => check.state === state)
        .map((check) => taskRow(check, call));
    }),
    get(`${twin.base}/GET/${twin.counts}`, (call) => {
      // Filters once and counts twice, by the same filters as the list, so the figures agree with
      // its rows.
      const all = asked(call, target);
      const count = (state: string) => String(all.filter((check) => check.state === state).length);
      return { preCheckQty: count('0'), checkingQty: count('1') };
    }),
    get(`${twin.detail}/GET/getPointCheckTaskDetail`, (call) => {
      const check = checkOf(call);
      // A check that was not merged stands for its own single part. The objects thus carry the id
      // of the check they came from, by which takeOut picks the parts to leave out.
      const parts = check.parts.length ? check.parts : [check];
      return {
        ...commonOf(check),
        checkItem: check.items.map(rowOf),
        isManual: check.isManual ? '1' : '0',
        isCode: check.needsScan ? '1' : '0',
        [twin.objects]: parts.flatMap(({ id, objects }) =>
          objects.map((object) => ({ ...objectOf(object, target), pointCheckId: id })),
        ),
      };
    }),
    get(`${twin.base}/GET/${twin.items}`, (call) => findItem(checkOf(call).items, call.need('pid'))?.items.map(rowOf)),
    get(`${twin.base}/GET/${twin.item}`, (call) => detailOf(itemOf(call).item)),

    post(`${twin.base}/POST/${twin.save}`, (call) => note(call, call.params.conclusionId ?? '')),
    post(`${twin.base}/POST/${twin.submit}`, (call) => note(call, call.params.pointConclusionId)),
    post(`${twin.base}/POST/${twin.finish}`, (call) => {
      const check = checkFor(call, isOpen);
      // Stands before the change of state, because notes are refused from then on and an open item
      // could no longer be filled in.
      refuseOpen(check.items);
      Object.assign(check, { state: '2', review: '2', by: call.user, at: now(call) });
    }),
    post(`${twin.base}/POST/deletePointCheckTask`, remove),
    post(`${twin.later}/POST/review`, (call) => {
      // Finishing sets review to "2", which means waiting. Review type "1" settles it, and any
      // other value leaves the check waiting.
      const waits = ({ review, isVoid }: SpotCheck) => review === '2' && !isVoid;
      checkFor(call, waits, twin.reviewed).review = call.need('reviewType') === '1' ? '1' : '2';
    }),
    post(`${twin.later}/POST/${twin.invalidate}`, (call) => {
      // A check can be voided once. One from the schedule may be in any state, a manual one has to
      // be finished, since an open one can be deleted. Voiding also ends the check, so no more
      // notes are taken.
      const check = checkFor(call, (one) => !one.isVoid && (!one.isManual || !isOpen(one)));
      Object.assign(check, { state: '2', isVoid: true });
    }),
    post(`${twin.base}/POST/${twin.add}`, (call) => start(call, target)),
    post(`${twin.base}/POST/mergeTasksToBeChecked`, merge),
    post(`${twin.base}/POST/deleteCheckTaskFromConsolidatedTask`, takeOut),
  ];
});

export default [
  ...operations,
  get('moldTally/v2/GET/getMoldPointCheckShowSet', ({ store }) => ({ showValue: shownMoulds(store).value })),
  post('moldTally/v2/POST/setMoldPointCheckShowSet', ({ store, need }) => {
    // Read by asked at the next request for mould checks, for everybody who uses this store.
    shownMoulds(store).value = need('showValue');
  }),
];
