/*
 * Leads mould trials from application to verdict and answers what the app asks about them. A trial
 * goes from toReview to toStart, in mode "1" by way of toSchedule and toAssign, then through
 * inTrial and toConclude to ended; a returned or revoked one falls back to toSubmit. Handlers that
 * move a trial mostly fetch it with trialIn, which refuses one in the wrong stage, and finish with
 * lead, which sets the stage and logs the deed. All of them change the trials in the shared list
 * of the store directly.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { mouldName, mouldPictures } from '../store/catalogue';
import { detailOf, refuseOpen, rowOf as itemRow, writeDown } from '../store/checkItems';
import { toMinute } from '../store/Clock';
import { sheetTypeOf } from '../store/craftSheets';
import { fetchMould } from '../store/dispatch';
import { type MouldTrial, mouldTrials, newTrial, nextTrialId, nextTrialNo, type TrialStage } from '../store/mouldTrials';
import { repairs } from '../store/repairs';
import { customsOf, linksOf, peopleOf } from '../store/sentForms';
import { deedIn, inLanguage } from '../words';
import { addPlan } from './plans';
import { addFromForm } from './taskOperations';

/** The states as the app numbers them; "6" is for all that a mould has been through. */
const codes: Record<string, TrialStage | undefined> = {
  0: 'toSubmit',
  1: 'toReview',
  2: 'toStart',
  3: 'inTrial',
  4: 'toConclude',
  5: 'ended',
  6: 'ended',
  7: 'toSchedule',
  8: 'toAssign',
};
/**
 * An option without a colour of its own is sent with the green given here.
 */
const verdictsOf = ({ verdict }: MouldTrial) =>
  verdict.options.map(({ id, name, color = '#52C41A' }) => ({ conclusionId: id, conclusionName: name, typeValue: color }));
/**
 * Empty as long as no option has been chosen.
 */
const nameOfVerdict = ({ verdict }: MouldTrial) => verdict.options.find(({ id }) => id === verdict.conclusion)?.name ?? '';
const flag = (is: boolean) => (is ? '1' : '0');

/**
 * A trial cannot be shown without its mould, so a missing one is refused, whereas the lookups
 * below let missing products and machines pass.
 */
const mouldIn = ({ store }: Call, { written }: MouldTrial) =>
  store.plants.IMM.moulds.find(({ id }) => id === written.moldId) ?? refuse('模具不存在');
/**
 * The form holds the product ids in one text, joined by commas. An id that fits no product adds an
 * empty list, which flatMap drops, so the others still come through.
 */
const productsIn = ({ store }: Call, { written }: MouldTrial) =>
  (written.productId ?? '').split(',').flatMap((id) => store.plants.IMM.products.find((product) => product.id === id) ?? []);
/**
 * Gives undefined for a trial without a machine; each caller decides whether that matters.
 */
const machineIn = ({ store }: Call, { written }: MouldTrial) =>
  store.plants.IMM.machines.find(({ id }) => id === written.deviceId);
const namesOf = (things: { name: string }[]) => things.map(({ name }) => name).join();

/**
 * The row for the lists. Its result stays empty until the trial has ended with a verdict, so one
 * cancelled before any verdict shows none; after that, conclusion "1" gives "1" and every other
 * gives "0". Only the applicant and the executors get isOption "1".
 */
function rowOf(call: Call, trial: MouldTrial) {
  const mould = mouldIn(call, trial);
  const { written, executors, verdict } = trial;
  return {
    recordId: trial.id,
    moldName: mouldName(mould),
    moldNo: mould.no,
    moldImg: mould.picture,
    allMoldPic: mouldPictures(mould).join(),
    productName: namesOf(productsIn(call, trial)),
    trialNo: written.trialNo,
    trialNum: written.trialNum,
    trialPerson: trial.applicant.name,
    trialTime: written.trialTime,
    result: trial.stage === 'ended' && verdict.conclusion ? flag(verdict.conclusion === '1') : '',
    fixId: written.fixId,
    processType: repairs(call.store).orders.find(({ id }) => id === written.fixId)?.process,
    isReturned: flag(trial.isReturned),
    isRevocated: flag(trial.isRevoked),
    isHangup: flag(trial.isSuspended),
    isCancel: flag(trial.isCancelled),
    isOption: flag(call.user === trial.applicant || executors.includes(call.user)),
    executorId: executors.map(({ id }) => id).join(),
    executorName: namesOf(executors),
  };
}

/** Those that the filters of the home let through. */
function wanted({ store, params, user }: Call) {
  // A dataType of "1" keeps what the user has applied for, "2" what he is to carry out; with any
  // other value both tests pass and only the mould counts.
  const { moldId, dataType } = params;
  return mouldTrials(store).all.filter(
    ({ written, applicant, executors }) =>
      (!moldId || written.moldId === moldId) &&
      (dataType !== '1' || applicant === user) &&
      (dataType !== '2' || executors.includes(user)),
  );
}

const trialOf = ({ store }: Call, id: string) =>
  mouldTrials(store).all.find((trial) => trial.id === id) ?? refuse('试模单不存在');
/** A trial that is led on from one of these states. */
function trialIn(call: Call, ...stages: TrialStage[]) {
  // The stage is checked at the moment of the action, since somebody else may have moved the trial
  // on after the app had loaded it.
  const trial = trialOf(call, call.need('recordId'));
  return stages.includes(trial.stage) ? trial : refuse('试模单状态已变化，请刷新');
}
/**
 * Puts the newest deed first, which is the order in which the timeline shows them. The stage may
 * be the one that the trial already has: then nothing moves and only the deed is logged.
 */
function lead({ store, user }: Call, trial: MouldTrial, stage: TrialStage, what: string, remark?: string) {
  trial.stage = stage;
  trial.deeds.unshift({ time: store.clock.now(), what, by: user.name, remark });
}

export function trialItemOf(call: Call) {
  const id = call.need('itemId');
  // The id of an item begins with the five characters of its trial's id, so the item alone is
  // enough to find both. Ids of trials must keep that length.
  const trial = trialOf(call, id.slice(0, 5));
  // The verdict is searched along with the items, because the app saves and opens it by the same
  // itemId.
  const item = [trial.verdict, ...trial.items].find((one) => one.id === id) ?? refuse('试模项不存在');
  return { trial, item };
}
/** A trial may go without a machine: only what is read from one needs it. */
export const trialMachineOf = (call: Call) => machineIn(call, trialItemOf(call).trial) ?? refuse('试模单没有设备');
const itemRows = ({ items }: MouldTrial) =>
  items.map((item) => ({
    ...itemRow(item),
    customName: item.content,
    defaultValue: item.preset,
    isCanChange: true,
  }));

function detailsOf(call: Call) {
  const trial = trialOf(call, call.need('recordId'));
  const { written, verdict } = trial;
  // Images and customs are taken out because they go to the app in another shape, as linkFile and
  // customs. The rest of the form is spread first in the answer, so that the looked-up names below
  // win over fields of the same name.
  const { images, customs, ...form } = written;
  const products = productsIn(call, trial);
  const machine = machineIn(call, trial);
  const mould = mouldIn(call, trial);
  return {
    ...form,
    moldName: mouldName(mould),
    moldNo: mould.no,
    productName: namesOf(products),
    productNo: products.map(({ no }) => no).join(),
    deviceName: machine?.name,
    linkFile: linksOf(images),
    customs: customsOf(customs),
    moldTestMode: mouldTrials(call.store).mode,
    machineCtrlType: machine && sheetTypeOf(machine),
    conclusionName: nameOfVerdict(trial),
    conclusionNote: verdict.note,
    resultLinkFile: filesOf(verdict.pictures),
    custom: itemRows(trial),
  };
}
/** What the machine is to make in a trial. */
function addTasks(call: Call, trial: MouldTrial) {
  // Makes a plan and a task for each product of the trial, so two products give two of both. The
  // trial's number serves as planNo, and its time both as the start of the plan and of the task.
  const { trialNo, trialNum, trialTime, moldId, deviceId } = trial.written;
  for (const { id } of productsIn(call, trial)) {
    const form = { productId: id, planNo: trialNo, qty: trialNum, planStartDate: trialTime };
    addFromForm(call, addPlan({ ...call, params: form }), { machineId: deviceId, moldId, startTime: trialTime });
  }
}
/**
 * The name shown is what follows the last slash of the key: "a/b.jpg" becomes "b.jpg". The size is
 * the same for every file.
 */
const filesOf = (keys: string[]) =>
  keys.map((imgKey) => ({ fileType: '0', imgKey, fileName: imgKey.split('/').at(-1), fileSize: '20480' }));

/** What is not sent stays as it was. */
function write(trial: MouldTrial, { store, params, need }: Call) {
  // These fields belong to the request and not to the trial; what is left in sent is copied into
  // the form as it is.
  const { key: _key, systemType: _type, language: _language, type: _app, recordId: _id, moldTestMode, ...sent } = params;
  // A form filled in under another mode is refused with code "9", since the mode decides which
  // stages follow the review.
  if (moldTestMode && moldTestMode !== mouldTrials(store).mode) refuse('试模流程已变更', '9');
  // Checked before anything is copied, so a form that lacks one of these leaves the trial
  // untouched.
  for (const name of ['trialNo', 'moldId', 'moldType', 'productId']) need(name);
  Object.assign(trial.written, sent);
}
/**
 * Builds the handler for editing in the given stages. Editing in toSubmit also sends the trial
 * back to review; in every other stage it stays where it is and only the deed is added.
 */
const change = (path: string, ...stages: TrialStage[]) =>
  post(path, (call) => {
    const trial = trialIn(call, ...stages);
    write(trial, call);
    if (trial.stage === 'toSubmit') {
      // A new application starts without the marks of the last one, or it would still be listed as
      // returned or revoked.
      Object.assign(trial, { isReturned: false, isRevoked: false });
      lead(call, trial, 'toReview', '重新提交试模申请');
    } else lead(call, trial, trial.stage, '修改试模单');
  });

/** Saves what is said of an item; of the whole trial, the verdict is one. */
function saveResult(call: Call) {
  const { trial, item } = trialItemOf(call);
  // After the end the verdict and the items are fixed. A commit must therefore save before it
  // leads the trial to ended.
  if (trial.stage === 'ended') refuse('试模已结束，不能修改');
  const { conclusionId, note, pics } = call.params;
  writeDown(item, { note, images: pics }, conclusionId);
  Object.assign(item, { by: call.user.name, at: call.store.clock.now() });
  return trial;
}

export default [
  get('v2/GET/getMoldTestMode', ({ store }) => mouldTrials(store).mode),
  get('moldTest/v2/GET/getMoldTrialList', (call) => {
    const { moldTestId, trialType } = call.params;
    // One route serves three callers: with moldTestId it gives a bare list of one row, without
    // trialType all trials unpaged, and otherwise a page of those in one state.
    if (moldTestId) return [rowOf(call, trialOf(call, moldTestId))];
    if (!trialType) return mouldTrials(call.store).all.map((trial) => rowOf(call, trial)); // the inbox asks for no state
    // "5" and "6" both stand for ended. A number that is not in the table gives undefined, which
    // no trial has as its stage, so the page is empty.
    const stage = codes[trialType];
    const trials = wanted(call).filter((trial) => trial.stage === stage);
    return new Page(
      trials.map((trial) => rowOf(call, trial)),
      call.need('pageIndex'),
    );
  }),
  get('moldTest/v2/GET/getProgressQuantityMoldTrial', (call) => {
    // Counts after the same filters as the list, so that the figures on the home agree with the
    // rows behind them. Ended trials are not counted.
    const count = (wantedStage: TrialStage) => String(wanted(call).filter(({ stage }) => stage === wantedStage).length);
    return {
      returned: count('toSubmit'),
      toBeReviewed: count('toReview'),
      modelToBeTested: count('toStart'),
      inTrial: count('inTrial'),
      conclusion: count('toConclude'),
      schedule: count('toSchedule'),
      distribute: count('toAssign'),
    };
  }),
  get('moldTest/v2/GET/getMoldTestRecordStatus', (call) => trialOf(call, call.need('recordId')).stage),
  get('moldTest/v2/GET/getDetailsForMoldTrial', detailsOf),
  get('moldTest/v2/GET/getTimeLineMoldTrial', (call) =>
    trialOf(call, call.need('recordId')).deeds.map((deed) => {
      // The text is cut at the space between day and time, which the app shows apart.
      const [day, timePoint] = toMinute(deed.time).split(' ');
      return { day, timePoint, event: deedIn(call, deed) };
    }),
  ),

  get('moldTest/v2/GET/autoGeneratedTrialMoldNo', ({ store }) => ({ trialMoldNo: nextTrialNo(store) })),
  post('moldTest/v2/POST/newMoldTrial', (call) => {
    const { all } = mouldTrials(call.store);
    const trial = newTrial(call.store.names, nextTrialId(call.store), call.user, {});
    // The form is written before the trial joins the list, so a refused one leaves nothing behind.
    write(trial, call);
    lead(call, trial, 'toReview', '提交试模申请');
    all.unshift(trial);
  }),
  change('moldTest/v2/POST/editMoldTrial', 'toSubmit'),
  change('moldTest/v1/POST/waitUpdateMoldTrial', 'toReview'),
  change('moldTest/v1/POST/updateMoldTrial', 'toSchedule', 'toAssign', 'toStart', 'inTrial'),
  post('moldTest/v1/POST/scheduleMoldTrial', (call) => {
    const trial = trialIn(call, 'toSchedule');
    write(trial, call);
    lead(call, trial, 'toAssign', '完成排期');
  }),

  post('moldTest/v2/POST/trialMoldIsReturnedForDelete', (call) => {
    const { all } = mouldTrials(call.store);
    // The stage is checked while the index is worked out, so a refusal comes before anything is
    // cut. The shared list itself is changed, not a copy.
    all.splice(all.indexOf(trialIn(call, 'toSubmit')), 1);
  }),
  post('moldTest/v2/POST/moldTrialCancel', (call) => {
    // A trial in review is not among these: it has to be revoked first, and can then be cancelled
    // from toSubmit.
    const trial = trialIn(call, 'toSubmit', 'toSchedule', 'toAssign', 'toStart', 'inTrial');
    // One that is back with its applicant may go without a reason; from the later stages on, a
    // reason is asked for before anything changes.
    const reason = trial.stage === 'toSubmit' ? undefined : call.need('cancelReason');
    trial.isCancelled = true;
    lead(call, trial, 'ended', '取消试模', reason);
  }),
  post('moldTest/v2/POST/moldTrailToRevoke', (call) => {
    const trial = trialIn(call, 'toReview');
    trial.isRevoked = true;
    lead(call, trial, 'toSubmit', '撤销试模申请');
  }),
  post('moldTest/v2/POST/moldTrailToBeReviewed', (call) => {
    const trial = trialIn(call, 'toReview');
    // Only mode "1" has the steps of scheduling and assigning; otherwise an approved trial can
    // start at once.
    const next = mouldTrials(call.store).mode === '1' ? 'toSchedule' : 'toStart';
    if (call.need('auditedType') === '1') return lead(call, trial, next, '审核通过');
    trial.isReturned = true;
    lead(call, trial, 'toSubmit', '审核不通过', call.need('reason'));
  }),
  post('moldTest/v1/POST/distributeMoldTrial', (call) => {
    const trial = trialIn(call, 'toAssign');
    trial.executors = peopleOf(call.store, call.need('assignerId'));
    lead(call, trial, 'toStart', '分配试模人员');
  }),
  post('moldTest/v1/POST/saveExecutor', (call) => {
    // Changes the executors at whatever stage the trial is, without moving it or adding a deed.
    // The trial comes as id here, not as recordId.
    trialOf(call, call.need('id')).executors = peopleOf(call.store, call.params.executorId);
  }),
  post('moldTest/v2/POST/moldTrialBegin', (call) => {
    const trial = trialIn(call, 'toStart');
    const machine = machineIn(call, trial);
    // The mould goes to the machine only if the trial names one; without a machine the trial still
    // starts.
    if (machine) fetchMould(mouldIn(call, trial), machine, call.user);
    lead(call, trial, 'inTrial', '开始试模');
    // Tasks need a machine and the form's wish for them. An empty answer means that none were
    // made; otherwise the text below tells the user so.
    if (!machine || trial.written.generateTaskList !== '1') return '';
    addTasks(call, trial);
    return inLanguage(call, '已开始试模，并生成任务单');
  }),
  post('moldTest/v2/POST/suspendMoldTrial', (call) => {
    const trial = trialIn(call, 'inTrial');
    // A suspended trial stays inTrial and is told apart by this flag alone, which blocks its end
    // until it is lifted. A reason is needed only for suspending.
    trial.isSuspended = call.need('isHangup') === '1';
    lead(
      call,
      trial,
      'inTrial',
      trial.isSuspended ? '挂起试模' : '取消挂起',
      trial.isSuspended ? call.need('reason') : undefined,
    );
  }),
  post('moldTest/v2/POST/moldTrialEnd', (call) => {
    const trial = trialIn(call, 'inTrial');
    if (trial.isSuspended) refuse('试模已挂起');
    lead(call, trial, 'toConclude', '结束试模');
  }),

  get('moldTest/v2/GET/getConclusionInfoForMoldTrial', (call) => {
    const trial = trialOf(call, call.need('recordId'));
    // The verdict is an item too: its id goes out as itemId, under which the app later saves it.
    const { id: itemId, conclusion: conclusionId, note, pictures } = trial.verdict;
    const machine = machineIn(call, trial);
    return {
      itemId,
      conclusionId,
      conclusionName: nameOfVerdict(trial),
      optionalConclusion: verdictsOf(trial),
      note,
      linkFile: filesOf(pictures),
      custom: itemRows(trial),
      machineCtrlType: machine && sheetTypeOf(machine),
      isCanChange: true,
    };
  }),
  get('moldTest/v2/GET/getMoldTrialItemDetails', (call) => {
    const { item } = trialItemOf(call);
    // The app expects shorter names for the conclusion here, and the pictures as linkFile, so pics
    // is dropped.
    const { pointConclusionId: conclusionId, nameConclusion: conclusionName, pics: _pics, ...detail } = detailOf(item);
    return {
      ...detail,
      conclusionId,
      conclusionName,
      defaultValue: item.preset,
      linkFile: filesOf(item.pictures),
      completedBy: item.by,
      fillInTime: toMinute(item.at),
    };
  }),
  post('moldTest/v2/POST/saveMoldTrialItemResultInfo', (call) => {
    const { item } = trialItemOf(call);
    // Sets the conclusion alone; the note and the pictures of the item stay as they were.
    item.conclusion = call.params.conclusionId ?? '';
    Object.assign(item, { by: call.user.name, at: call.store.clock.now() });
  }),
  post('moldTest/v2/POST/saveMoldTrialResultInfo', (call) => void saveResult(call)),
  post('moldTest/v2/POST/commitMoldTrialResultInfo', (call) => {
    const trial = trialIn(call, 'toConclude');
    // Saved before the check, so that the conclusion sent with this very request counts as given.
    // If the check then refuses, what was saved stays and the trial remains in toConclude.
    saveResult(call);
    refuseOpen([trial.verdict, ...trial.items]);
    lead(call, trial, 'ended', '提交试模结论');
  }),
];
