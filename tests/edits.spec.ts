/*
 * Checks that editing a record loses none of its values, and that changing one part of it clears
 * what belonged to the old one. A table describes each form: its link, the requests that read and
 * save it, how the edit begins and what must come out again. A loop makes two tests of each entry,
 * both built on goesOut, which serves the record, saves it untouched and compares the values sent.
 * The tests after the loop work on the store itself and change a mould, a machine, a product or a
 * picture.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { coresOf } from '../factory/store/catalogue';
import type { PlantType } from '../factory/store/Plant';
import type { Store } from '../factory/store/Store';
import { unqualified } from '../factory/store/unqualified';
import { button, dialog, field, row } from './locators';
import { scrollTo } from './scrollUntil';
import { fromMenu } from './steps';
import { expect, test } from './test';

// Whoever opens a record and saves it changes nothing, also where no other test has filled anything in.

interface Form {
  /**
   * Without a type the login is for a moulding plant, IMM.
   */
  type?: PlantType;
  /**
   * A function, because the ids exist only in the store that each test gets.
   */
  link: (store: Store) => string;
  /** Where the record comes from, and where it goes. */
  paths: [read: string, save: string];
  /** What a tap leads to that begins the edit. */
  edit?: 'button' | 'menu';
  /**
   * The label of the button that saves, 保存 unless given.
   */
  save?: string;
  /** It is handed in anew: whoever does so twice is asked first. */
  isAnew?: boolean;
  /** All that has to go out again as it came. */
  record: (store: Store) => object;
  /** What the form only has to know. */
  about?: (store: Store) => object;
}

/** In each of these fields stands a text of its own, as people write them. */
const texts = (names: string) => Object.fromEntries(names.split(' ').map((name) => [name, `${name}: "0,5"\n😀`]));
/**
 * The dash is a mark: goesOut leaves out every entry of about with exactly this value when it
 * plays a server that has lost the names. Whatever the form cannot do without needs another value.
 */
const names = (all: string) => Object.fromEntries(all.split(' ').map((name) => [name, '-']));
/**
 * Three kinds of custom field with values that are easily damaged: quotes with a comma and a line
 * break, a decimal with a leading zero, and two pictures in one string.
 */
const customs = [
  { key: 'custom1', name: 'Note', type: '0', enabled: '1', value: '"a", b\n😀' },
  { key: 'custom2', name: 'Number', type: '2', enabled: '1', value: '0.05' },
  { key: 'custom3', name: 'Pictures', type: '4', enabled: '1', value: 'a/7.png,a/8.png' },
];
/**
 * The times lie in different years and have no seconds, so a form that rebuilds them in another
 * format no longer sends the same text.
 */
const [start, end] = ['2026-12-30 05:06', '2027-01-01 06:07'];
const options = texts('option1 option2 option3 option4 option5 option6 option7 option8 option9 option10');
/**
 * Each row differs in reason, count and weight, for instance r2, 2 and '2.05', so a lost row shows
 * in the comparison.
 */
const defects = [1, 2, 3].map((count) => ({ badReasonId: `r${count}`, count, weight: `${count}.05` }));
const repair = {
  ...texts('emergencyDegreeId fixObjId questionTypeId note productId productNum'),
  customs,
};
/**
 * Adds to the fields above what only a repair that has been worked on has: who did it, the result,
 * the cost and the times.
 */
const repaired = {
  ...repair,
  ...texts('mainFixManId fixResultId cost'),
  fixStartTime: start,
  fixEndTime: end,
  fixImg: 'a/1.png',
};
/**
 * Labels that belong to the ids above. The form may show them, but they need not go out again.
 */
const called = { ...names('emergencyDegree fixObj questionType mainFixMan fixResult fixResultName'), systemType: 'IMM' };

const forms: Record<string, Form> = {
  'a moulding task': {
    link: ({ plants }) => `ImmEditTaskPage?taskNo=${plants.IMM.tasks[0]!.no}`,
    paths: ['GET/getTaskDetailInfo', 'POST/editTaskDetails'],
    // Numbers stand here partly as strings and partly as numbers. Both are compared as text, so
    // 100 and '100' are the same, but '0.05' must not come out as '.05'.
    record: ({ plants }) => ({
      ...texts(
        'planNumber orderNumber customerName mouldNumber materialNumber materialName specificationModel colorPowderNumber',
      ),
      ...texts('colorPowderName color colorId taskDescription planNotes realPlanNote moldInsert moldPosition'),
      macId: plants.IMM.machines[0]!.id,
      singleMoldNo: '4',
      planQuantity: 100,
      taskSingleAccessVolume: '1250.5',
      productWeight: '0.05',
      taskStartTime: start,
      taskEndTime: end,
      customVo: customs,
    }),
    // Object.assign empties the mould's position in the store and returns the mould, from which
    // the id is taken.
    about: ({ plants }) => ({
      ...names('mouldName taskMachine'),
      productId: plants.IMM.products[0]!.id,
      moldId: Object.assign(plants.IMM.moulds[0]!, { position: '' }).id, // only the task says where it lies
    }),
  },
  'a task of a CNC plant': {
    type: 'CNC',
    link: ({ plants }) => `CncEditTaskPage?taskNo=${plants.CNC.tasks[0]!.no}`,
    paths: ['GET/getTaskDetailInfo', 'POST/editTaskDetails'],
    // Here the ids are plain texts that match nothing in the store, so the form has to keep even
    // those it cannot look up.
    record: () => ({
      ...texts('planNo orderNo customerName productColorId productColorName programId machineId materialId materialName'),
      ...texts('specificationModel taskNote planComments custom1 custom2 custom3 custom4 custom5'),
      shotNum: 100,
      taskStartTime: start,
      taskCompTime: end,
    }),
    about: () => names('programName machineName'),
  },
  'a task of an assembly line': {
    type: 'ASSEMBLY',
    link: ({ plants }) => `AssyEditTaskPage?taskNo=${plants.ASSEMBLY.tasks[0]!.no}`,
    paths: ['GET/getProduceTaskById', 'POST/editProduceTask'],
    record: () => ({
      ...texts('processTaskNo orderNo machineId taskComments'),
      qty: 100,
      taskStartTime: start,
      taskCompTime: end,
    }),
    about: () => names('machineName'),
  },
  'a moulding plan': {
    link: ({ plants }) => `IMMPlanDetailPage?planId=${plants.IMM.plans[0]!.id}`,
    paths: ['GET/getPlanDetails', 'POST/editPlan'],
    edit: 'menu',
    // The quantities have decimals, so a form that rounds 1250.5 to a whole number would be
    // noticed.
    record: ({ plants }) => ({
      ...texts('planNo orderNo customerName productColorId specificationModel materialNo materialName colorPowderNo'),
      ...texts('colorPowderName productRemark remarks'),
      productId: plants.IMM.products[0]!.id,
      planQty: '1250.5',
      productWeight: '0.05',
      plannedSingleAccessVolume: '1250.75',
      planStartDate: start,
      planEndDate: end,
      customVo: customs,
    }),
    about: () => names('productName productColor'),
  },
  'a plan for parts': {
    type: 'CNC',
    link: ({ plants }) => `CncBomPlanDetailPage?planId=${plants.CNC.plans[0]!.id}`,
    paths: ['GET/getBomPlanDetail', 'POST/editBomPlan'],
    edit: 'menu',
    // Three parts with real products and routes of the plant. n runs from 0 to 2, so their
    // quantities are 1, 34 and 67 and cannot be confused.
    record: ({ plants }) => ({
      ...texts('planNo orderNo customerName productColor spec comments'),
      ...options,
      qty: 100,
      planStartDate: start,
      planFinishDate: end,
      childData: plants.CNC.routes.slice(1, 4).map(({ id, product }, n) => ({
        partId: product.id,
        processRouteId: id,
        processRouteName: id,
        qty: 33 * n + 1,
      })),
    }),
    // Not a dash, so it stays in both tests: it is what the form has to know about the right to
    // edit.
    about: () => ({ allowEdit: '1' }),
  },
  'a plan of an assembly plant': {
    type: 'ASSEMBLY',
    link: ({ plants }) => `PlanDetailAssemblyPage?planId=${plants.ASSEMBLY.plans[0]!.id}&isCanEdit=1`,
    paths: ['GET/getPlanById', 'POST/editProducePlan'],
    edit: 'menu',
    record: () => ({
      ...texts('planNo orderNo customerName productColor spec comments processRouteName'),
      ...options,
      qty: 100,
      planStartDate: start,
      planFinishDate: end,
    }),
    about: () => ({ allowEdit: '1' }),
  },
  'a weighed report': {
    link: () => 'ReportWorkDetailPageImm?recordId=5&mode=1',
    paths: ['GET/getEmploymentRecordsDetails', 'POST/editReportingWork'],
    edit: 'button',
    // The total of 9 is not the sum of the counts 1, 2 and 3 in badData, so a total worked out
    // anew as 6 would be noticed. The weight of the defective pieces does fit: 9 × 12.5 g = 0.1125
    // kg.
    record: () => ({
      ...texts('productionRecordId productionStaffId processId processName note'),
      qtyEligible: 100,
      qtyDefectiveProducts: 9,
      badData: defects,
      productWeight: '12.5',
      standardWeight: '1250.5',
      defectiveWeight: '0.1125',
      pieceWage: '0.05',
      entryMode: '1',
      customVo: customs,
    }),
    about: () => ({ ...names('productionPersonnel'), checkStatus: '0' }),
  },
  'defective products': {
    link: () => 'DefectiveDetailViewPage?rejectsId=5',
    paths: ['GET/qualityDetails', 'POST/editBadProductDetail'],
    edit: 'menu',
    record: () => ({
      ...texts('rejectsReasonId shiftId remarks'),
      rejectsNumber: '12',
      productDate: '2027-01-01',
      rejectsImgs: 'a/1.png',
      customs,
    }),
    // The number of a real task, which also stays when the names are left out.
    about: ({ plants }) => ({ ...names('rejectsReason shift'), taskNo: plants.IMM.tasks[0]!.no }),
  },
  'unqualified products': {
    link: () => 'EditUnqualifiedPage?unqualifiedId=5',
    paths: ['GET/productDefectiveDetail', 'POST/editProductDefective'],
    save: '提交',
    // The details hold 10, 20 and 30 pieces, and the two files have sizes of 5 and 6 bytes, so
    // each nested entry brings values of its own. Inside the second map, end is the file's
    // extension and hides the time of the same name.
    record: ({ plants }) => ({
      ...texts(
        'unqualifiedNo unqualifiedType planNo orderNo orderNum machineId machineName productNum productName moldId moldNum',
      ),
      ...texts('moldName spec customerName tourId tour departmentId department remark'),
      productId: plants.IMM.products[0]!.id,
      produceDate: '2027-01-01',
      defectiveDetail: [1, 2, 3].map((n) => ({ defectiveId: `r${n}`, defective: `R${n}`, defectiveNum: 10 * n })),
      linkFile: ['png', 'pdf'].map((end, n) => ({ fileName: `file.${end}`, imgKey: `a/1.${end}`, fileSize: 5 + n })),
      isRecord: '0',
      customs,
    }),
  },
  'a repair under way': {
    link: () => 'FixMacComplexEditPage?recordId=5&processType=1',
    paths: ['GET/getFixRecordDetails', 'POST/submitFixRecordProcess'],
    save: '暂存',
    // The undefined must come after the spread to override the text from there. valuesIn skips it,
    // so this form is not expected to send the degree of urgency.
    record: () => ({ ...repaired, ...texts('fixDeviceId fixCase'), emergencyDegreeId: undefined }),
    // The name follows the spread, so it replaces the dash, and it is kept in the second test too.
    about: () => ({ ...called, ...names('fixDeviceName'), mainFixMan: 'Li' }), // else whoever opens it takes it over
  },
  'a repair that was entered in one step': {
    link: () => 'FixMoldSimplePage?recordId=5&processType=0',
    paths: ['GET/getMoldFixRecordDetails', 'POST/submitFixRecords'],
    edit: 'button',
    // A picture for the end of the repair stands beside the one from repaired; different keys show
    // whether either gets lost.
    record: () => ({
      ...repaired,
      ...texts('fixMoldId fixNum faultDescription fixProgramme'),
      badStartTime: '2026-12-29 04:05',
      fixEndImg: 'a/2.png',
    }),
    about: () => ({ ...called, ...names('fixMoldName') }),
  },
  'an application for a repair': {
    link: () => 'FixMoldComplexAddPage?recordId=5&processType=1',
    paths: ['GET/getFixApplyDetails', 'POST/addFixApply'],
    save: '提交',
    isAnew: true,
    // An application knows no object of repair, so the text inherited from repair is taken out
    // again with undefined.
    record: () => ({
      ...repair,
      ...texts('errorMoldId fixNum failureObjectId recommendedRepairmanId faultDescription'),
      fixObjId: undefined,
      badStartTime: '2026-12-29 04:05',
      expectRepairEndTime: '2027-03-01 04:05',
      imgNote: 'a/1.png',
    }),
    about: () => ({ ...called, ...names('errorMold failureObject recommendedRepairman') }),
  },
};

/** All single values, also of what is sent as JSON. */
function valuesIn(value: unknown): string[] {
  // A string that begins with a bracket or brace is taken for JSON and must parse, or the test
  // throws. This way a list that was read as an array still matches one that is sent as a string.
  if (typeof value === 'string' && /^[[{]/.test(value)) return valuesIn(JSON.parse(value));
  // Works for arrays and objects alike and drops the keys: { a: 1, b: ['x', 2] } gives '1', 'x',
  // '2'.
  if (value && typeof value === 'object') return Object.values(value).flatMap(valuesIn);
  // Undefined counts as no value. Null passes the test for objects above and becomes the text
  // 'null'.
  return value === undefined ? [] : [String(value)];
}

for (const [name, { type = 'IMM', link, paths, edit, save = '保存', isAnew, record, about }] of Object.entries(forms)) {
  test.describe(name, () => {
    test.use({ login: { systemType: type } });

    // Does the first round for both tests: sets the answers, opens the form, saves it unchanged
    // and compares. It ends after one save whose answer was an error, and the form is still open
    // then.
    const goesOut = async (page: Page, factory: Factory, hasNames = true) => {
      const [read, write] = paths;
      const stored = record(factory.store);
      // Without names only the entries that are not a dash remain: { allowEdit: '1', machineName:
      // '-' } becomes { allowEdit: '1' }.
      const known = Object.entries(about?.(factory.store) ?? {}).filter(([, value]) => hasNames || value !== '-');
      // Here the custom fields come without their values, so what the form sends can only stem
      // from the record.
      factory.answer('v3/GET/getCustomViewSettingsItemTitle', { data: customs.map((field) => ({ ...field, value: undefined })) });
      factory.answer('GET/getCustomValueContent', { data: [] });
      // The record is spread last and wins if both have a field of the same name.
      factory.answer(read, { data: { ...Object.fromEntries(known), ...stored } });
      factory.answer(write, { data: {} });
      // Applies to a single request, so the first save ends in an error and the next one gets the
      // empty success set above.
      factory.answer(write, { status: 502 }, { times: 1 });
      await page.goto(`/#/${link(factory.store)}`);
      if (edit === 'menu') await fromMenu(page, '编辑');
      if (edit === 'button') await button(page, '编辑').tap();
      await button(page, save).tap();
      await expect.poll(() => factory.received(write)).toHaveLength(1);
      const sent = valuesIn(factory.received(write)[0]!.form);
      // Looks for each stored value anywhere in what was sent, whatever its field is called, and
      // ignores additions. On failure the list names the values that did not go out.
      expect(valuesIn(stored).filter((value) => !sent.includes(value))).toEqual([]);
    };
    test('goes out as it came, and again once its answer is lost', async ({ page, factory }) => {
      const [, write] = paths;
      await goesOut(page, factory);
      await button(page, save).tap(); // the answer was lost
      // The first attempt may have arrived although its answer was an error, so handing in anew
      // has to be confirmed before a second request leaves.
      if (isAnew) await dialog(page).getByRole('button', { name: '确认' }).tap();
      await expect.poll(() => factory.received(write)).toHaveLength(2);
    });
    test('waits for nothing but itself, not even for names that the server has lost', async ({ page, factory }) => {
      // Only the record itself and the question of permission are answered; the save is not
      // affected, as it is a POST.
      const needed = [paths[0], 'GET/hasInterfacePermission'];
      const isHint = ({ pathname }: URL) => pathname.includes('/GET/') && !needed.some((path) => pathname.endsWith(path));
      // A handler that neither fulfils nor continues a request leaves it pending for good. It must
      // be registered before goesOut opens the page.
      await page.route(isHint, () => {}); // no answer
      await goesOut(page, factory, false);
    });
  });
}

/** Chooses from a picker, by how the name begins. */
async function choose(page: Page, title: string, entry: string) {
  await row(page, title).tap();
  // The entry becomes part of a regular expression, so callers can put .* in front to find a name
  // that only contains the text.
  const found = page.getByRole('button', { name: new RegExp(`^${entry}`) });
  await scrollTo(page, found);
  await found.tap();
}

test('another mould does not get the core of the one before', async ({ page, factory }) => {
  const { moulds, tasks } = factory.store.plants.IMM;
  const task = tasks.find(({ state, mould }) => state === '1' && mould)!;
  // A comma in its cores means the mould has at least two, so none of them can be taken as a
  // matter of course and the field has to end up empty.
  const other = moulds.find((mould) => mould !== task.mould && coresOf(mould).includes(','))!;
  // Gives the task a core of its own, K7, which does not depend on the mould, along with a custom
  // field kept as a JSON string.
  Object.assign(task.written, { moldInsert: 'K7', customs: JSON.stringify([{ key: 'custom1', value: 'A' }]) });
  factory.answer('GET/checkMoldStatus', { data: [] });
  await page.goto(`/#/ImmEditTaskPage?taskNo=${task.no}`);
  // Waits until the old core is shown. Otherwise the mould could be changed before the record has
  // filled the form.
  await expect(row(page, '模仁')).toContainText('K7');
  await choose(page, '模具名称', `.*${other.no}`);
  await expect(field(page, '模具存放位置')).toHaveValue(other.position);
  await button(page, '保存').tap();
  // The mould and the core are polled together, so the test passes only when both have been saved.
  await expect.poll(() => [task.mould!.no, task.written.moldInsert]).toEqual([other.no, '']);
});

test('a task that goes to a machine without moulds leaves its own behind', async ({ page, factory }) => {
  const { machines, tasks } = factory.store.plants.IMM;
  const task = tasks.find(({ state, mould }) => state === '1' && mould)!;
  const other = machines.find((machine) => machine !== task.machine)!;
  Object.assign(task.written, { moldInsert: 'K7', customs: JSON.stringify([{ key: 'custom1', value: 'A' }]) });
  // The list of devices is replaced so that the other machine carries the connectWay for which the
  // form offers no mould.
  const monitor = [{ machineId: other.id, machineName: other.name, connectWay: '3' }];
  factory.answer('GET/getDeviceListChoose', { data: { monitor } });
  await page.goto(`/#/ImmEditTaskPage?taskNo=${task.no}`);
  const start = row(page, '任务开工时间');
  // Read before the machine is chosen, since the new start can only be recognised by being
  // different.
  const before = (await start.textContent())!;
  await choose(page, '任务设备', `.*${other.name}`);
  await expect(start).not.toHaveText(before); // when that machine is free
  await expect(row(page, '模具名称')).toHaveCount(0);
  await button(page, '保存').tap();
  // The optional chaining matters: once the task has no mould, its number reads as undefined,
  // which is just what is expected.
  await expect.poll(() => [task.machine.name, task.mould?.no, task.written.moldInsert]).toEqual([other.name, undefined, '']);
});

test('another product is not made of what the one before was made of', async ({ page, factory }) => {
  const { plans, products, tasks } = factory.store.plants.IMM;
  // A plan that no task refers to, so its product can still be exchanged.
  const plan = plans.find((one) => !tasks.some((task) => task.plan === one))!;
  // Another product that has no parts of its own.
  const other = products.find((product) => product !== plan.product && !product.parts.length)!;
  Object.assign(plan.written, { colorPowderNo: 'SF-7', customs: JSON.stringify([{ key: 'custom1', value: 'A' }]) });
  factory.answer('GET/productDetails', { data: { weight: '5' } }); // it is not coloured
  await page.goto(`/#/IMMPlanDetailPage?planId=${plan.id}&isChangeProduct=1`);
  await fromMenu(page, '编辑');
  await choose(page, '产品名称', other.name);
  await button(page, '保存').tap();
  // The powder must be stored as an empty string, so the form has to send the cleared field and
  // not merely leave it out.
  await expect.poll(() => [plan.product.name, plan.written.colorPowderNo]).toEqual([other.name, '']);
});

test('products of another kind did not come from the same machine, and a picture that was taken away is gone', async ({
  page,
  factory,
}) => {
  const [record] = unqualified(factory.store);
  // Compared by name, because a product with the same name would not count as another kind.
  const other = factory.store.plants.IMM.products.find(({ name }) => name !== record!.task.product.name)!;
  const picture = { objectKey: 'a/1.png', ossKey: 'a/1.png', fileName: '1.png', fileSize: 3 };
  // The pictures are kept as a JSON string, so once the only one is removed the record holds '[]'
  // and not an empty string.
  Object.assign(record!.written, { machineName: 'A07', imgs: JSON.stringify([picture]) });
  await page.goto(`/#/EditUnqualifiedPage?unqualifiedId=${record!.id}`);
  await choose(page, '产品名称', other.name);
  await page.getByRole('radio', { name: '否' }).tap(); // it stands in no task
  await page.getByRole('region', { name: '图片' }).getByRole('button', { name: '×' }).tap();
  await button(page, '提交').tap();
  await expect.poll(() => record!.written).toMatchObject({ productName: other.name, machineName: '', imgs: '[]' });
});
