/*
 * Covers the cloud pan: documents and parameters of a task, folders, backups of machine
 * parameters, documents with their files, and the sending of mould parameters and programs to
 * machines. Many tests fix the moment at which an answer arrives, is lost or is refused, because
 * they are about what the page does meanwhile. Those hooks have to be set after the requests that
 * should pass and before the tap that sends the one in question. What counts at the end is often
 * read from the factory's store, not just from the page.
 */
import type { Page } from '@playwright/test';
import { fullBoxes } from '../factory/areas/mouldParams';
import { backupDisk } from '../factory/store/backups';
import { documents } from '../factory/store/documents';
import { organisation } from '../factory/store/organisation';
import type { PlantType } from '../factory/store/Plant';
import { gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { expect, test } from './test';

test('a moulding machine has the parameters of its task, and the documents of all that takes part', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const { no, product } = machine.task!;
  await page.goto(`/#/HomeCloudPanPage?taskNo=${no}&macId=${machine.id}&productId=${product.id}`);
  await expect(page.getByRole('heading', { name: '系统推荐' })).toBeVisible();
  await expect(page.getByRole('heading', { name: '工艺备份' })).toBeVisible();
  await page.getByRole('tab', { name: '文件管理' }).tap();
  await expect(page.getByText('作业指导书').first()).toBeVisible();
  // The address gives a task, a machine and a product, and the first request for documents has to
  // pass on the last two under the names macId and partId.
  expect(factory.received('v2/GET/getModuleProcessDataList')[0]!.query).toMatchObject({
    moduleCode: 'Task',
    macId: machine.id,
    partId: product.id,
  });
});

// Checked against PlantType yet kept as literals, so each value can serve both as a login and as a
// key of the plants.
for (const type of ['CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('the documents of a task stand below its head, and open', async ({ page, factory }) => {
      const task = factory.store.plants[type].tasks.find(({ state }) => state === '2')!;
      await page.goto(`/#/CraftDataPage?moduleCode=Task&taskNo=${task.no}`);
      await expect(page.getByRole('heading', { name: task.product.name })).toBeVisible();
      await page.getByRole('button', { name: '作业指导书.pdf' }).tap();
      await expect(page.getByRole('heading', { name: '作业指导书.pdf' })).toBeVisible();
      await expect(page.getByRole('img', { name: '1', exact: true })).toBeVisible();
    });
  });
}

const confirm = (page: Page) => button(page, '确认').tap();
/** A file or a folder in a list. */
const file = (page: Page, name: string | RegExp) => rows(page).filter({ hasText: name });
/**
 * Checkboxes show only while files are being ticked, so a count of 0 means that this mode has
 * ended.
 */
const ticks = (page: Page) => front(page).getByRole('checkbox').filter({ visible: true });

test.describe('the folders of the cloud pan', () => {
  // A right click raises the contextmenu event, which a long press raises on a touch screen.
  const hold = (page: Page, name: string) => file(page, name).getByText(name).click({ button: 'right' });
  async function openDisk(page: Page) {
    // Opening the home page first puts an entry below the cloud pan in the history, so that going
    // back at the end has somewhere to lead.
    await page.goto('/#/');
    await page.goto('/#/CloudPanPage');
    await tab(page, '工艺云盘').tap();
    await expect(file(page, '标准工艺')).toBeVisible();
  }

  test('open at a tap, Back climbs out of them, and a search goes on in each', async ({ page, factory }) => {
    const asked = () => factory.received('GET/getProcessDiskFile').at(-1)!.query;
    await openDisk(page);
    expect(asked()).not.toHaveProperty('searchContent');
    await file(page, '标准工艺').tap();
    await file(page, 'PC/ABS').tap();
    await expect(button(page, 'PC/ABS')).toHaveAttribute('aria-current');
    await page.goBack();
    await expect(file(page, 'PC/ABS')).toBeVisible();
    // Other views may keep a field with the same placeholder in the page, so only the visible one
    // is filled.
    await page.getByPlaceholder('搜索').filter({ visible: true }).fill('调机');
    await page.keyboard.press('Enter');
    // F4 is 标准工艺. Back has climbed one level to it, and the next Back goes to the root, 0, with
    // the same word.
    await expect.poll(asked).toMatchObject({ pid: 'F4', searchContent: '调机' });
    await page.goBack();
    await expect.poll(asked).toMatchObject({ pid: '0', searchContent: '调机' });
    await page.getByPlaceholder('搜索').filter({ visible: true }).fill('');
    await expect(file(page, '标准工艺'), 'an empty field searches for nothing').toBeVisible();
    await button(page, '返回').tap();
    await expect(title(page, '工艺云盘')).toBeHidden();
  });

  test('the answer of a folder that was left shows in no other', async ({ page }) => {
    await openDisk(page);
    const answer = await holdAnswers(page, 'GET/getProcessDiskFile');
    await file(page, '标准工艺').tap();
    // Later requests pass freely from here on; the one already caught still waits for answer().
    await page.unrouteAll();
    await page.goBack();
    await expect(file(page, '试模记录')).toBeVisible();
    answer();
    // PC/ABS lies in 标准工艺, so seeing it now would mean that the late answer was shown in the root.
    await expect(file(page, 'PC/ABS')).toHaveCount(0);
  });

  test('what has just been moved is not deleted as well', async ({ page, factory }) => {
    await openDisk(page);
    await hold(page, '试模记录');
    await button(page, '移动').tap();
    await expect(tab(page, '智能分类')).toBeHidden();
    await file(page, '标准工艺').tap();
    // Set only after the target folder was opened, whose own list would otherwise be held, and
    // before the move, whose fresh list is to be late.
    const answer = await holdAnswers(page, 'GET/getProcessDiskFile');
    await button(page, '移动').tap();
    await confirm(page);
    await expect(tab(page, '智能分类')).toBeVisible();
    await hold(page, '试模记录'); // the old list still shows it
    await button(page, '删除').tap();
    // The new list lacks the folder, so its tick and the question about deleting must vanish with
    // it, before anyone can confirm.
    answer();
    await expect(file(page, '试模记录')).toHaveCount(0);
    await expect(ticks(page)).toHaveCount(0);
    await expect(dialog(page)).toHaveCount(0);
    expect(factory.received('POST/deleteProcessDiskFiles')).toEqual([]);
  });

  test('are renamed, moved and deleted once a long press has ticked them', async ({ page, factory }) => {
    // The factory's own disk, against which the moves and deletions are checked below.
    const disk = backupDisk(factory.store);
    await openDisk(page);
    await hold(page, '试模记录');
    await expect(page.getByRole('checkbox', { name: '试模记录' })).toBeChecked();
    await hold(page, '试模记录');
    await expect(ticks(page), 'a second long press ends it').toHaveCount(0);

    await hold(page, '试模记录');
    await button(page, '重命名').tap();
    // Asking for a new name already ends the ticking, before the name is confirmed.
    await expect(ticks(page)).toHaveCount(0);
    await dialog(page).getByRole('textbox').fill('');
    await confirm(page);
    await expect(page.getByText('文件夹名称不能为空')).toBeVisible();
    // The refused empty name has left the dialog open, so it can be filled again at once.
    await dialog(page).getByRole('textbox').fill('试模归档');
    await confirm(page);
    await expect(file(page, '试模归档')).toBeVisible();

    await hold(page, '一车间');
    // While something is ticked, a tap ticks another folder instead of opening it. With two ticked
    // there is no single name to change, hence the disabled button.
    await file(page, '二车间').tap();
    await expect(button(page, '重命名')).toBeDisabled();
    await button(page, '移动').tap();
    await expect(title(page, '移动至工艺云盘')).toBeVisible();
    await expect(tab(page, '智能分类')).toBeHidden();
    await file(page, '试模归档').tap();
    // A folder can be made on the way to the target. The two then land in 试模归档, 车间, two levels
    // below the root.
    await button(page, '新建文件夹').tap();
    await dialog(page).getByRole('textbox').fill('车间');
    await confirm(page);
    await file(page, '车间').tap();
    await button(page, '移动').tap();
    await confirm(page);
    await expect(tab(page, '智能分类')).toBeVisible();
    await expect(file(page, '二车间')).toHaveCount(0);
    const target = disk.folders.find(({ name }) => name === '车间')!;
    expect(disk.folders.filter(({ parent }) => parent === target.id).map(({ name }) => name)).toEqual(['一车间', '二车间']);

    await hold(page, '试模归档');
    await button(page, '删除').tap();
    // The factory deletes the folder but the page gets no answer, so it has to find out from a
    // fresh list.
    await loseAnswer(page, 'POST/deleteProcessDiskFiles');
    await confirm(page);
    await expect(file(page, '试模归档'), 'though its answer was lost').toHaveCount(0);
    // Deleting 试模归档 also removes what lies deeper: 一车间 was in 车间, inside it.
    expect(disk.folders.some(({ name }) => name === '一车间')).toBe(false);
  });
});

test('the changed parameters of a machine are kept as a backup, whatever happens on the way', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[0]!;
  const kept = () => backupDisk(factory.store).backups.find(({ sheet }) => sheet);
  await page.goto(`/#/NormalProcessPage?dataId=${machine.id}&title=X`);
  await button(page, '编辑').tap();
  for (const [name, value] of [
    ['射出速度1', '123.4'],
    ['干燥温度', '85'],
  ]) {
    // Anchored at the start, since the button's text goes on with the value, as the check of 射出速度1
    // further down shows.
    await button(page, new RegExp(`^${name}`)).tap();
    await dialog(page).getByRole('textbox').fill(value!);
    await dialog(page).getByRole('textbox').press('Enter');
  }
  await button(page, '上传至云盘').tap();
  await button(page, '保存').tap();
  await expect(page.getByText('文件名称不能为空')).toBeVisible();
  // The two buttons add their parts to the title in the order of the taps, joined by an
  // underscore.
  await button(page, '设备名称').tap();
  await button(page, '上传人员').tap();
  await expect(field(page, '标题')).toHaveValue(`${machine.name}_陈志远`);
  await row(page, '备份至').tap();
  await file(page, '标准工艺').tap();
  await button(page, '备份到当前文件夹').tap();

  // Set without a limit, so each save from here on finds a file of the same name and has to ask
  // whether to cover it.
  factory.answer('GET/checkProcessFile', { data: { isRepeat: 1, backupId: 'B1' } });
  await button(page, '保存').tap();
  await expect(dialog(page)).toContainText('是否覆盖');
  // Back is an answer to neither choice: the question closes and nothing is sent.
  await page.goBack();
  await expect(dialog(page)).toBeHidden();
  expect(factory.received('POST/submitProcessBackup')).toEqual([]);
  factory.answer('POST/submitProcessBackup', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '保存').tap();
  await button(page, '覆盖').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  // Cut off in the browser, so the factory does not receive it. The page cannot tell, and says
  // that the backup may have arrived.
  await page.route('**/submitProcessBackup', (route) => route.abort(), { times: 1 });
  await button(page, '保存').tap();
  await button(page, '不覆盖').tap();
  await expect(page.getByText('可能')).toBeVisible(); // it may have arrived
  await page.goBack();
  await expect(button(page, /^射出速度1/), 'nothing typed is lost').toHaveText('123.4');
  // The form starts afresh, without the folder chosen before. That is why the backup ends up in
  // folder 0, while the first attempt named F4.
  await button(page, '上传至云盘').tap();
  await button(page, '设备名称').tap();
  await button(page, '保存').tap();
  await button(page, '不覆盖').tap();
  await expect(button(page, '编辑'), 'the copy has closed, too').toBeVisible();
  const sent = factory.received('POST/submitProcessBackup').map(({ form }) => form);
  // The factory has received two: the refused one, which was to cover B1, and the last one, which
  // was not to cover anything.
  expect(sent[0]).toMatchObject({ ifCover: '1', backupId: 'B1', folderId: 'F4', submitDeviceId: machine.id, macType: '0' });
  expect(sent[1]).toMatchObject({ ifCover: '0' });
  expect(kept()).toMatchObject({ folder: '0', machines: machine.id });

  await page.goto('/#/CloudPanPage');
  await file(page, machine.name).first().tap();
  await expect(title(page, machine.name)).toBeVisible();
  await expect(page.getByText('123.4')).toBeVisible();
  await page.goto(`/#/HomeCloudPanPage?taskNo=${machine.task!.no}`);
  await expect(file(page, machine.name).filter({ hasText: '陈志远' }), 'it belongs to the task, too').toBeVisible();
});

test('documents stand in the groups that the user likes, and are found by them', async ({ page, factory }) => {
  // The grouping asked for, request by request: 4 at first, 1 after the change to machines, and 1
  // again after the reload, which shows that it is remembered.
  const asked = () => factory.received('GET/getCratfDataList').map(({ query }) => query.sectionType);
  const [machine, other] = factory.store.plants.IMM.machines;
  await page.goto('/#/CloudPanPage');
  await tab(page, '文件管理').tap();
  await button(page, /按更新时间降序/).tap();
  await page.getByText('按设备', { exact: true }).tap();
  await expect(button(page, machine!.name)).toHaveAttribute('aria-expanded', 'true');
  await page.reload();
  await tab(page, '文件管理').tap();
  await expect(button(page, other!.name)).toBeVisible();
  expect(asked()).toEqual(['4', '1', '1']);
  // Typed in small letters with a blank before the hyphen, as a01 -200t for A01-200T, and it still
  // has to find the machine's group.
  await page.getByPlaceholder('搜索').filter({ visible: true }).fill(machine!.name.replace('-', ' -').toLowerCase());
  await expect(button(page, other!.name)).toBeHidden();
  await expect(button(page, machine!.name)).toBeVisible();
});

test('a document waits for its files, and keeps what was filled in', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[1]!;
  // Its title is used for the new document, to bring up the question about a title that exists.
  const known = documents(factory.store).all.find(({ type }) => type === 'IMM')!;
  await page.goto('/#/CloudPanPage');
  await tab(page, '文件管理').tap();
  await button(page, '新建文件').tap();
  await field(page, '标题').fill(known.title);
  await row(page, '分类').tap();
  await button(page, '新增分类').tap();
  await dialog(page).getByRole('textbox').fill('调机指引');
  await confirm(page);
  await rows(page).getByText('调机指引').tap();
  await row(page, '适用范围').tap();
  await expect(page.getByText('请先选择适用模块')).toBeVisible();

  const { opened, open } = gate();
  await page.route('**/oss/**', async (route) => {
    // Holds only the upload itself. Other requests to the store go on, and fallback hands each of
    // them to the handlers set earlier.
    if (route.request().method() === 'PUT') await opened;
    await route.fallback();
  });
  await row(page, '上传文件').tap();
  // The wait has to begin before the tap, or the event could pass unheard. It is awaited only
  // afterwards.
  const chooser = page.waitForEvent('filechooser');
  await button(page, '选择文件').tap();
  await (await chooser).setFiles({ name: 'guide.pdf', mimeType: 'application/pdf', buffer: Buffer.from('guide') });
  await button(page, '保存').tap();
  await expect(page.getByText('请等待文件上传成功后再保存')).toBeVisible();

  const chooseModule = async (name: string) => {
    await row(page, '适用模块').tap();
    await page.getByRole('checkbox', { name }).tap();
    await button(page, '确定').tap();
  };
  // Leaves the scope by Back, so the choice has to be kept without a button that saves it.
  const chooseMachine = async () => {
    await row(page, '适用范围').tap();
    await row(page, '适用设备').tap();
    await rows(page).getByText(machine.name).tap();
    await button(page, '确定').tap();
    await expect(row(page, '适用设备')).toContainText(machine.name);
    await page.goBack();
    await expect(title(page, '适用范围')).toBeHidden();
  };
  await chooseModule('生产管理');
  await chooseMachine();
  await expect(row(page, '适用范围')).toContainText('已选择');
  await chooseModule('设备管理'); // what was chosen for production means nothing there
  await expect(row(page, '适用范围')).not.toContainText('已选择');
  await chooseMachine();
  await page.getByRole('radio', { name: '是' }).tap();
  // The upload was held through all the steps above, so the form could be filled in while it ran.
  open();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await button(page, '保存').tap();
  await expect(dialog(page)).toContainText('系统中已存在当前标题');
  // The user accepts the double title, and then the server refuses. The form must stay, so that
  // only the title needs changing for the next save.
  factory.answer('POST/addProcessData', { code: '0', msg: '服务器忙' }, { times: 1 });
  await confirm(page);
  await expect(page.getByText('服务器忙')).toBeVisible();
  await field(page, '标题').fill('开机前检查');
  await button(page, '保存').tap();
  await file(page, '开机前检查').tap();
  await expect(button(page, 'guide.pdf')).toBeVisible();
  // Three modules, those of 设备管理 alone: nothing is left of 生产管理, which was chosen first.
  expect(documents(factory.store).all.at(-1)).toMatchObject({
    category: '调机指引',
    isPublic: true,
    modules: ['EqCheck', 'EqMaintenance', 'EqFix'],
    userIds: [],
  });
});

test('the roles that may read a document stay so when they could not be read', async ({ page, factory }) => {
  const known = documents(factory.store).all.find(({ type }) => type === 'IMM')!;
  const [person] = factory.store.people;
  const [role] = organisation(factory.store).roles;
  // Starts with one role and no people, so that the roles saved at the end can only be those from
  // before.
  Object.assign(known, { isPublic: false, userIds: [], roleIds: [role!.id] });
  // Fails however often it is asked, so the page does not get to know the roles and must send back
  // the ids it was given.
  factory.answer('GET/getOrganizeList', { status: 500 });
  await page.goto(`/#/AddProcessFilePage?craftId=${known.id}`);
  await row(page, '查阅权限').tap();
  await page.getByRole('checkbox', { name: person!.name }).tap();
  await button(page, '确定').tap();
  await button(page, '保存').tap();
  await expect.poll(() => known).toMatchObject({ userIds: [person!.id], roleIds: [role!.id] });
});

test.describe('the parameters of a mould', () => {
  const open = async (page: Page) => {
    await page.goto('/#/CloudPanPage');
    await tab(page, '模参文件').tap();
    await rows(page).first().tap();
    await button(page, '下发').tap();
  };

  test('go to a machine, unless its box is full and that is to stay so', async ({ page, factory }) => {
    // Fills the box of each machine, so the question about covering comes up whichever one is
    // chosen.
    for (const { id } of factory.store.plants.IMM.machines) fullBoxes(factory.store).add(id);
    await open(page);
    await button(page, '确定').tap();
    await expect(page.getByText('请选择下发设备')).toBeVisible();
    await page.getByRole('radio').last().tap();
    await button(page, '确定').tap();
    // Two questions in a row: first that the file does not match this machine, then whether to
    // cover the one in the box. Refusing the second sends nothing.
    await expect(dialog(page)).toContainText('不匹配的模参文件');
    await confirm(page);
    await expect(dialog(page)).toContainText('是否覆盖该文件');
    await button(page, '取消').tap();
    expect(factory.received('POST/distributeMdParam')).toEqual([]);
    await button(page, '确定').tap();
    await confirm(page);
    // Set before the last confirmation, which starts the sending. One lost answer about the
    // progress must not count as a failure, so the page goes on asking until it succeeds.
    await loseAnswer(page, 'GET/getDistributeResult'); // which says nothing of the file
    await confirm(page);
    // Starts with 1 to 9, so the bar has moved on from 0.
    await expect(dialog(page).getByRole('progressbar')).toHaveAttribute('aria-valuenow', /^[1-9]/);
    await expect(page.getByText('下发成功')).toBeVisible();
    await expect(dialog(page)).toBeHidden();
  });

  test('stay here when Back gives up the wait for the machine', async ({ page, factory }) => {
    await open(page);
    await page.getByRole('radio').first().tap();
    await button(page, '确定').tap();
    // Catches the question about the machine's state, which confirming sends before the parameters
    // themselves.
    const answer = await holdAnswers(page, 'GET/getTransFileStatus');
    await confirm(page);
    await expect(page.getByText('请稍后')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('请稍后')).toBeHidden();
    // Listened for before the answer is let go, so that it cannot slip by.
    const answered = page.waitForResponse('**/getTransFileStatus*');
    answer();
    await answered;
    await button(page, '确定').tap(); // by then, the answer has been heard
    // The dialog belongs to the new tap. The late answer to the old question must not have sent
    // anything.
    await expect(dialog(page)).toBeVisible();
    expect(factory.received('POST/distributeMdParam')).toEqual([]);
  });

  test('can go on their way alone when the machine takes its time, and the user hears of the end', async ({ page, factory }) => {
    // Installed before the page loads, so that its timers can be run forward instead of waited
    // for.
    await page.clock.install();
    // Stays at the same progress for as long as it is asked. 45.8% shows as 45%: the fraction is
    // cut off, not rounded.
    factory.answer('GET/getDistributeResult', { delay: 50, data: { state: 'continue', process: '45.8%' } });
    await open(page);
    await page.getByRole('radio').first().tap();
    await button(page, '确定').tap();
    await confirm(page);
    await expect(dialog(page)).toContainText('45%');
    await page.goBack();
    await expect(dialog(page), 'Back does not end it').toBeVisible();
    // Runs ten seconds of the page's time, after which the button for going on in the background
    // is there.
    await page.clock.runFor(10_000);
    await button(page, '转到后台').tap();
    await expect(dialog(page)).toBeHidden();
    await page.goBack();
    await expect(title(page, '模参详情')).toBeVisible();
    // Replaces the endless progress. The dialog has closed by now, so only asking on in the
    // background can bring this end to light.
    factory.answer('GET/getDistributeResult', { data: { state: 'error', message: '存储已满' } });
    await page.clock.runFor(5000);
    await expect(page.getByText(/A01-200T\s下发失败，原因：存储已满/)).toBeVisible();
  });
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('a program is found in its folder, and sent to a machine', async ({ page, factory }) => {
    await page.goto('/#/ProgramCloudPan');
    await tab(page, '程序云盘').tap();
    await rows(page).first().tap();
    await file(page, '.NC').first().tap();
    await button(page, '详情').tap();
    await expect(dialog(page)).toContainText('适用工序');
    await page.goBack();
    await button(page, '下发').tap();
    await rows(page).getByText(factory.store.plants.CNC.machines[1]!.name).tap();
    await confirm(page);
    await expect(page.getByText('下发成功')).toBeVisible();
    await expect(button(page, '详情')).toBeVisible();
    // One sending so far, which gives the counts below their start.
    expect(factory.received('POST/distributeProgram')).toHaveLength(1);

    const sendAgain = async () => {
      await button(page, '下发').tap();
      await rows(page).getByText(factory.store.plants.CNC.machines[1]!.name).tap();
      await confirm(page);
    };
    // The factory takes in this second sending, but the page gets no answer and can only say that
    // it may have been submitted.
    await loseAnswer(page, 'POST/distributeProgram');
    await sendAgain();
    await expect(page.getByText('数据可能已提交')).toBeVisible();
    await page.goBack();
    await sendAgain();
    await expect(dialog(page)).toContainText('确定再次提交吗');
    // Still two: the third attempt stops at the question, because the page remembers that the last
    // one may have arrived.
    expect(factory.received('POST/distributeProgram')).toHaveLength(2);
  });
});
