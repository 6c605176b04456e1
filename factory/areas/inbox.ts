/*
 * Brings three kinds of records into one common form, so that a single set of lists, filters and
 * buttons serves them all. For each request the records become items, which are filtered by turn,
 * deeds or applicant and turned into rows. A button either names a page of the app or is described
 * by the server; the app then posts the filled-in form, and the button's `deal` changes the record
 * behind the item. What each applicant has seen is the only state held here.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, Page, post, refuse } from '../area';
import { mouldName } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { type MouldTrial, mouldTrials, type TrialStage } from '../store/mouldTrials';
import type { Person } from '../store/Plant';
import { entryNames, lead, repairEntries, type RepairOrder, repairs, type RepairState, turnOf } from '../store/repairs';
import { peopleOf } from '../store/sentForms';
import { kept, type Store } from '../store/Store';
import type { Deed } from '../store/Task';
import { deedIn, inLanguage } from '../words';
import { calls, type HelpCall, stateOf } from './call';

// The inbox: repairs, trials of moulds and calls for help, as those see them who are to handle them, have handled or begun them.

const types = { EquipmentRepair: '设备维修', MoldRepair: '模具维修', moldTest: '试模', ClDeal: '呼叫' };

/**
 * A view made afresh for each request. Changing an item changes nothing lasting; the deals work on
 * the record itself.
 */
interface Item {
  /** That of the repair, the trial or the call. */
  id: string;
  /**
   * Also the value that the filter `processTypeId` is compared with.
   */
  type: keyof typeof types;
  /** What its state is called, and its colour as the app reads it. */
  state: [name: string, color: string];
  /**
   * `rowOf` translates the title and adds a colon to it, but sends the content as it is.
   */
  about: [title: string, content: string][];
  /**
   * Must be the very object the store holds, since people are compared by identity.
   */
  applicant: Person;
  /** Whose turn it is; nobody's where it has ended. */
  turn: Person[];
  /** It waits for whoever comes first. */
  isUnclaimed?: boolean;
  /**
   * They depend on the state alone and go out in every list, even to a user whose turn it isn't;
   * the deals check the turn.
   */
  buttons: Button[];
  /** The latest first. */
  deeds: Deed[];
}

/** Leads to a page of the app, or is described when it is tapped. */
type Button = [text: string, leadsTo: { jumpType: string } | { btnId: keyof typeof described }];

const red = '0';
const amber = '1';
const green = '2';

const jump = (text: string, jumpType: string): Button => [text, { jumpType }];
const ask = (text: string, btnId: keyof typeof described): Button => [text, { btnId }];

/**
 * The buttons are functions because the pages are named after the target: "mold" leads to
 * "moldFixAllocation". The record type demands an entry for each state, so a new state won't
 * compile without its name, colour and buttons.
 */
const repairStates: Record<RepairState, [Item['state'], (target: Target) => Button[]]> = {
  returned: [['被退回', red], (target) => [jump('重新编辑', `${target}FixReEdit`)]],
  checking: [['待审核', amber], () => [ask('通过', 'pass'), ask('不通过', 'reject'), ask('审核并安排', 'plan')]],
  assigning: [['待分配', amber], (target) => [jump('分配', `${target}FixAllocation`)]],
  waiting: [['待维修', amber], () => [ask('认领', 'accept')]],
  fixing: [['维修中', green], (target) => [jump('编辑', `${target}FixEdit`)]],
  confirming: [['待确认', amber], () => [ask('确认结果', 'confirm')]],
  ended: [['已结束', green], () => []],
};

/**
 * The `ask` buttons move a trial on through `described`: passing leads to `toSchedule`, rejecting
 * back to `toSubmit`, from where resubmitting leads to `toReview` again. Scheduling, assigning and
 * concluding are done on pages of the app, so they are jumps.
 */
const trialStages: Record<TrialStage, [Item['state'], Button[]]> = {
  toSubmit: [['待提交', red], [ask('重新提交', 'resubmitTrial')]],
  toReview: [
    ['待审核', amber],
    [ask('通过', 'passTrial'), ask('不通过', 'rejectTrial')],
  ],
  toSchedule: [['待排期', amber], [jump('排期', 'moldTestSchedule')]],
  toAssign: [['待分配', amber], [jump('分配', 'moldTestDistribute')]],
  toStart: [['待试模', amber], [ask('开始试模', 'beginTrial')]],
  inTrial: [['试模中', green], [ask('结束试模', 'endTrial')]],
  toConclude: [['填写结论', amber], [jump('填写结论', 'moldTestConclusion')]],
  ended: [['已结束', green], []],
};

/**
 * A waiting order is unclaimed only while it has no repairer. One planned for somebody waits as
 * well, but then the row names whose turn it is.
 */
function itemOfRepair(store: Store, order: RepairOrder): Item {
  const { target, object, written, applicant, deeds } = order;
  const [state, buttonsOf] = repairStates[order.state];
  return {
    id: order.id,
    type: target === 'device' ? 'EquipmentRepair' : 'MoldRepair',
    state,
    about: [
      [target === 'device' ? '设备名称' : '模具名称', object.name],
      ['故障部位', entryNames(store.names, target, '0', written.fixObjId)],
      ['问题描述', written.faultPhenomenon ?? ''],
    ],
    applicant,
    turn: turnOf(store, order),
    isUnclaimed: order.state === 'waiting' && !order.repairer,
    buttons: buttonsOf(target),
    deeds,
  };
}

/**
 * The mould has to exist in the IMM plant; its name is built without a check.
 */
function itemOfTrial({ people, plants }: Store, { id, stage, written, applicant, executors, deeds }: MouldTrial): Item {
  const [state, buttons] = trialStages[stage];
  // In these three stages it is the turn of the first of `people`. Before them it is the
  // applicant's, after them the executors', and nobody's at the end.
  const isLed = stage === 'toReview' || stage === 'toSchedule' || stage === 'toAssign';
  return {
    id,
    type: 'moldTest',
    state,
    about: [
      ['试模单号', written.trialNo ?? ''],
      ['模具名称', mouldName(plants.IMM.moulds.find((mould) => mould.id === written.moldId)!)],
    ],
    applicant,
    turn: stage === 'ended' ? [] : stage === 'toSubmit' ? [applicant] : isLed ? [people[0]!] : executors,
    buttons,
    deeds,
  };
}

/** The app itself asks how a call has ended. */
const endOfCall = jump('结束处理', '');
/**
 * `processing` has to use the very object `endOfCall`, because `rowOf` looks for it by identity.
 * Another button with the same words would turn `openType` from "0" to "1".
 */
const callStates: Record<ReturnType<typeof stateOf>, [Item['state'], Button[]]> = {
  pending: [['待处理', red], []],
  processing: [['处理中', green], [endOfCall]],
  confirming: [['待确认', amber], [ask('确认', 'confirmCall')]],
  finished: [['已处理', green], []],
};

/**
 * A call has no list of deeds, so one is put together from its steps. The turn follows from the
 * same steps: the confirmers' once it has ended, that of the dealer, the executors and the head
 * while it is dealt with, and nobody's before that or after it is confirmed. The set keeps a
 * person with two of these parts from being named twice.
 */
function itemOfCall({ people }: Store, call: HelpCall): Item {
  const { id, machine, type, made, dealt, sentBack, ended, confirmed, confirmers, executors } = call;
  const isToConfirm = ended && !confirmed;
  const [state, buttons] = callStates[stateOf(call)];
  // Listed from first to last; steps not taken are dropped and the rest reversed. A call made and
  // dealt with yields two deeds, the dealing first.
  const steps = [
    ['发起呼叫', made],
    ['开始处理', dealt],
    ['退回', sentBack],
    ['结束处理', ended],
    ['确认', confirmed],
  ] as const;
  return {
    id,
    type: 'ClDeal',
    state,
    about: [
      ['呼叫分类', type.name],
      ['设备名称', machine.name],
    ],
    applicant: made.by,
    // The head can end them all.
    turn: isToConfirm ? confirmers : dealt && !ended ? [...new Set([dealt.by, ...executors, people[0]!])] : [],
    buttons,
    deeds: steps
      .flatMap(([what, step]) => (step ? { time: step.at, what, by: step.by.name, remark: step.remark } : []))
      .toReversed(),
  };
}

/**
 * Relies on the latest deed being the first. An item without deeds counts as time 0 and so sorts
 * last.
 */
const timeOf = ({ deeds }: Item) => deeds[0]?.time ?? 0;

/** What goes on in the plant of the app, the latest first. */
function itemsOf({ store, type }: Pick<Call, 'store' | 'type'>): Item[] {
  // Each source is narrowed to the plant type before the three are merged. Trials have no type of
  // their own and belong to IMM, so other plants get none.
  return [
    ...repairs(store)
      .orders.filter(({ object }) => object.type === type)
      .map((order) => itemOfRepair(store, order)),
    ...(type === 'IMM' ? mouldTrials(store).all.map((trial) => itemOfTrial(store, trial)) : []),
    ...calls(store)
      .filter(({ machine }) => machine.type === type)
      .map((call) => itemOfCall(store, call)),
  ].sort((one, other) => timeOf(other) - timeOf(one));
}

/** How many deeds of a record its applicant has seen, by its id. */
const seen = kept(() => new Map<string, number>());
/** Of what nobody has opened yet, some have news. */
const changesOf = (store: Store, { id, deeds }: Item) =>
  Math.max(0, deeds.length - (seen(store).get(id) ?? (Number(id) % 4) + 1));

/** Those that the filters of a request let through. */
function asked(call: Call, isWanted: (item: Item) => boolean) {
  // An empty filter lets everything pass. The day is that of the latest deed, not of the
  // application, so an item moves to another day when somebody handles it.
  const [typeId, from, to] = ['processTypeId', 'startTime', 'endTime'].map(call.need);
  const dayOf = (item: Item) => toMinute(timeOf(item)).slice(0, 10);
  // Days are compared as text, and both ends are included.
  return itemsOf(call).filter(
    (item) => isWanted(item) && (!typeId || item.type === typeId) && (!from || dayOf(item) >= from) && (!to || dayOf(item) <= to),
  );
}

/**
 * The lists, the count and the checks before a deal all use this one test, so what a user finds in
 * the inbox is also what that user may handle.
 */
const waitsFor = (user: Person) => (item: Item) => item.turn.includes(user);

/**
 * The ids of the process and its record are the item's id behind a letter: 1002 becomes "P1002"
 * and "R1002". `removeProcessChangeNum` cuts that letter off again, so it must stay a single one.
 */
function rowOf(call: Call, item: Item) {
  const say = (text: string) => inLanguage(call, text);
  const { id, type, state, about, turn, isUnclaimed, buttons, deeds } = item;
  const [last] = deeds;
  return {
    processTypeId: type,
    processType: say(types[type]),
    relativeId: id,
    processId: `P${id}`,
    processRecordId: `R${id}`,
    openType: buttons.includes(endOfCall) ? '0' : '1',
    lastHandleTime: toMinute(timeOf(item)),
    optRecord: last ? deedIn(call, last) : '',
    processContent: about.map(([title, content]) => ({ title: say(`${title}：`), content })),
    processName: say(state[0]),
    processColor: state[1],
    processChangeNum: changesOf(call.store, item),
    executorName: isUnclaimed ? '' : turn.map(({ name }) => name).join(),
    buttons: buttons.map(([text, leadsTo]) => ({ btnText: say(text), ...leadsTo })),
  };
}

/**
 * One path for two handlers: a GET answers with the options of a choice, a POST carries the button
 * out. The description also sends it to the app as the place to post to.
 */
const url = 'processHandle/v2/dealByButton';

/**
 * One input of the form that the app draws for a button.
 */
interface Param {
  type: string;
  /**
   * The key under which the input comes back, so it must be the name that the button's `deal`
   * reads.
   */
  name: string;
  title: string;
  isMust?: true;
  value?: string;
  /** Where its options are found. */
  list?: string;
}
interface Description {
  title: string;
  params: Param[];
  /**
   * Runs when the form is posted. The handler checks nothing but the button's id, so each deal has
   * to make sure itself that it is the user's turn.
   */
  deal: (call: Call) => void;
}

const orderOf = ({ store, need }: Call) => repairs(store).orders.find(({ id }) => id === need('id')) ?? refuse('维修单不存在');
/**
 * Makes the deal of a button that takes a repair to the state `to`. `change` writes what the form
 * brought into the order, and the text it returns is handed to `lead`; an empty text counts as
 * none.
 */
const leadRepair =
  (to: RepairState, what: string, change: (order: RepairOrder, call: Call) => string | undefined | void = () => {}) =>
  (call: Call) => {
    const order = orderOf(call);
    // Rebuilds the item to ask whose turn it is now, since somebody else may have handled the
    // order after the list was loaded.
    if (!waitsFor(call.user)(itemOfRepair(call.store, order))) refuse('该流程已被处理');
    // `change` is an argument and so runs before `lead`. If it refuses for want of an input, the
    // order stays in its state.
    lead(call.store, order, to, what, call.user, change(order, call) || undefined);
  };
/**
 * The counterpart of `leadRepair` for trials, which have no function like `lead`: the stage, the
 * mark and the deed are written here.
 */
const leadTrial = (to: TrialStage, what: string) => (call: Call) => {
  const { store, user, params } = call;
  const trial = mouldTrials(store).all.find(({ id }) => id === call.need('id')) ?? refuse('试模单不存在');
  if (!waitsFor(user)(itemOfTrial(store, trial))) refuse('该流程已被处理');
  trial.stage = to;
  // Set anew at every step, so resubmitting clears the mark that a rejection has left.
  trial.isReturned = to === 'toSubmit';
  // Put in front because the first deed is taken for the latest, both for sorting and for the row.
  trial.deeds.unshift({ time: store.clock.now(), what, by: user.name, remark: params.opinion });
};

/**
 * No state is written: `confirmed` is enough, as the turn is worked out from the steps. Once it is
 * set the call is nobody's turn, and a second confirmation is refused.
 */
function confirmCall({ store, user, need, params }: Call) {
  const call = calls(store).find(({ id }) => id === need('id')) ?? refuse('呼叫不存在');
  if (!waitsFor(user)(itemOfCall(store, call))) refuse('该流程已被处理');
  call.confirmed = { by: user, at: store.clock.now(), remark: params.opinion ?? '' };
}

const opinion: Param = { type: '0', name: 'opinion', title: '审核意见' };
/**
 * Shares the name `opinion` with the optional input, so the deals find the text in the same place;
 * only `isMust` tells the app that it can't be left empty.
 */
const reason: Param = { type: '0', name: 'opinion', title: '原因', isMust: true };

/** Which buttons the server describes: what each asks for, and what it does. */
const described = {
  pass: {
    title: '审核意见',
    params: [opinion],
    deal: leadRepair('assigning', '审核通过', (_, { params }) => params.opinion),
  },
  reject: {
    title: '不通过原因',
    params: [reason],
    deal: leadRepair('returned', '审核不通过', (_, { need }) => need('opinion')),
  },
  plan: {
    title: '审核并安排',
    params: [
      opinion,
      { type: '1', name: 'people', title: '维修人数', isMust: true, value: '1' },
      { type: '2', name: 'hours', title: '预计工时' },
      { type: '3', name: 'repairer', title: '维修人员', isMust: true, list: 'processHandle/v2/GET/getRepairers' },
      { type: '4', name: 'parts', title: '检查部位', list: 'processHandle/v2/GET/getFaultLocations' },
      { type: '5', name: 'pictures', title: '现场照片' },
      { type: '61', name: 'day', title: '维修日期', isMust: true },
      { type: '62', name: 'start', title: '开始时间' },
      { type: '63', name: 'stop', title: '停机时间' },
    ],
    deal: leadRepair('waiting', '审核并安排', (order, { store, need, params }) => {
      // Only the first of the people sent becomes the repairer.
      const [repairer] = peopleOf(store, need('repairer'));
      Object.assign(order, { repairer });
      order.written.estimateTime = need('day');
      // Without a choice, the part named in the application stays.
      if (params.parts) order.written.fixObjId = params.parts;
      return params.opinion;
    }),
  },
  accept: {
    title: '预计完成时间',
    params: [{ type: '62', name: 'estimateTime', title: '预计完成时间', isMust: true }],
    deal: leadRepair('fixing', '认领维修单', (order, { user, need }) => {
      // From here on the order is no longer unclaimed, and the claimer stands as its repairer.
      order.repairer = user;
      // Replaces the day that may have been set when the repair was planned.
      order.written.estimateTime = need('estimateTime');
    }),
  },
  confirm: {
    title: '维修结果',
    params: [{ type: '3', name: 'result', title: '维修结果', isMust: true }],
    deal: leadRepair('ended', '确认维修结果', (order, { store, need }) => {
      // The form sends the id of a result; the order keeps its name, which is also returned to go
      // with the deed.
      order.written.fixResultName = entryNames(store.names, order.target, '3', need('result'));
      return order.written.fixResultName;
    }),
  },
  resubmitTrial: {
    title: '补充说明',
    params: [{ type: '0', name: 'opinion', title: '补充说明' }],
    deal: leadTrial('toReview', '重新提交试模申请'),
  },
  passTrial: { title: '审核通过', params: [], deal: leadTrial('toSchedule', '审核通过') },
  rejectTrial: { title: '不通过原因', params: [reason], deal: leadTrial('toSubmit', '审核不通过') },
  beginTrial: {
    title: '试模日期',
    params: [{ type: '61', name: 'day', title: '试模日期' }],
    deal: leadTrial('inTrial', '开始试模'),
  },
  endTrial: {
    title: '结束试模',
    params: [{ type: '0', name: 'opinion', title: '说明' }],
    deal: leadTrial('toConclude', '结束试模'),
  },
  confirmCall: { title: '说明', params: [{ type: '0', name: 'opinion', title: '说明' }], deal: confirmCall },
} satisfies Record<string, Description>;

/**
 * The id comes from the app as plain text, hence the cast; one that isn't found is refused, for
 * instance from a page older than the button.
 */
const descriptionOf = (id: string): Description => (described as Record<string, Description>)[id] ?? refuse('按钮已失效');
/**
 * `chosen` says how many entries from the top are ticked beforehand: with 1 the first gets
 * `choose` 1 and the rest 0.
 */
const optionsOf = (entries: { id: string; name: string }[], chosen = 0) =>
  entries.map(({ id, name }, n) => ({ itemId: id, itemName: name, choose: n < chosen ? 1 : 0 }));

/**
 * The count uses the same test as the list of what is to be handled, but ignores its filters, so
 * it can be higher than the rows shown. That list goes out whole; those of handled and of own
 * items are paged.
 */
export default [
  get('processHandle/v3/GET/getProcesseQty', (call) => ({
    qtyToBeProcessed: itemsOf(call).filter(waitsFor(call.user)).length,
  })),
  get('processHandle/v2/GET/getDropdownProcessType', (call) =>
    Object.entries(types)
      .filter(([id]) => call.type === 'IMM' || id === 'EquipmentRepair' || id === 'ClDeal')
      .map(([dropid, name]) => ({ dropid, name: inLanguage(call, name) })),
  ),
  get('processHandle/v4/GET/getProcessToProcess', (call) => asked(call, waitsFor(call.user)).map((item) => rowOf(call, item))),
  get('processHandle/v2/GET/getProcessedProcess', (call) => {
    const { user, need } = call;
    const isAnybodys = need('allSign') === '1';
    // The last deed is the oldest, the one that began the record, and is left out: applying alone
    // doesn't count as handling. Of three deeds two are looked at, and of a single one none, even
    // when everybody's are asked for. Deeds hold a name, so it is the name that is compared.
    const rows = asked(
      call,
      (item) => !waitsFor(user)(item) && item.deeds.slice(0, -1).some(({ by }) => isAnybodys || by === user.name),
    );
    return new Page(
      rows.map((item) => rowOf(call, item)),
      need('pageIndex'),
    );
  }),
  get('processHandle/v3/GET/getUserProcessToProcess', (call) => {
    // Items of every state, ended ones too.
    const rows = asked(call, ({ applicant }) => applicant === call.user);
    return new Page(
      rows.map((item) => rowOf(call, item)),
      call.need('pageIndex'),
    );
  }),
  post('processHandle/v3/POST/removeProcessChangeNum', (call) => {
    const id = call.need('processRecordId').slice(1);
    const item = itemsOf(call).find((one) => one.id === id) ?? refuse('流程不存在');
    // From now on only deeds beyond this number count as news. Before the first opening the number
    // is made up from the id: 1002 % 4 + 1 = 3 are taken as seen, so five deeds show 2 changes.
    seen(call.store).set(id, item.deeds.length);
  }),
  get('{device,mold}Fix/v2/GET/getFixDataCreationProcess', ({ store, need }) => ({
    creationProcess: repairs(store).orders.find(({ id }) => id === need('fixId'))?.process,
  })),

  get('processHandle/v2/GET/getActionInfoForButton', (call) => {
    const { need } = call;
    const say = (text: string) => inLanguage(call, text);
    // This and the next call are made for the effect of `need` only; the values aren't used.
    need('processId');
    need('relativeId');
    const btnId = need('btnId');
    const { title, params } = descriptionOf(btnId);
    return {
      btnId,
      title: say(title),
      url,
      httpMethod: 'post',
      reqParams: params.map(({ type, name, title: caption, isMust, value, list }) => ({
        paramType: type,
        paramName: name,
        paramDescription: say(caption),
        isMust: isMust ? 1 : 0,
        defValue: value,
        listUrl: list,
      })),
    };
  }),
  get(url, (call) => {
    const { target } = orderOf(call);
    // Only `confirm` has options here: its input `result` names no list of its own, while the
    // other choices carry the path of theirs.
    return call.need('buttonId') === 'confirm' ? optionsOf(repairEntries(call.store.names, target, '3')) : [];
  }),
  post(url, (call) => descriptionOf(call.need('buttonId')).deal(call)),
  get('processHandle/v2/GET/getRepairers', ({ store }) => optionsOf(store.staff('machines'))),
  get('processHandle/v2/GET/getFaultLocations', (call) => {
    const { target, object } = orderOf(call);
    // The parts are those for this type of machine or mould, with the first one ticked.
    return optionsOf(repairEntries(call.store.names, target, '0', object.type), 1);
  }),
];
