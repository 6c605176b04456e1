/*
 * Checks the pages for staff, roles, personal rights, departments and production users. The tests
 * tap through them, then look at what was posted or at the factory's store, whose people and roles
 * change when a request is carried out. Two kinds of failure run through the tests. After a
 * refusal with code '0' nothing has changed, so trying again is free. A lost answer leaves the
 * outcome open, so adding or moving people again has to ask first, and roles have to be read anew.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { organisation, takenRights } from '../factory/store/organisation';
import type { Person } from '../factory/store/Plant';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, rows, tab } from './locators';
import { scrollTo } from './scrollUntil';
import { fromMenu } from './steps';
import { expect, test } from './test';

/**
 * A post whose answer is lost is listed as well, because it reached the factory. That is how a
 * test tells one attempt from two.
 */
const sent = (factory: Factory, operation: string) => factory.received(`POST/${operation}`).map(({ form }) => form);
/** The page below no longer shows. */
const arrivesAt = (page: Page, name: string) =>
  expect(front(page).getByRole('banner').filter({ visible: true })).toHaveText([name]);
/**
 * Earlier pages can stay in the document, hence the search in the front page and among visible
 * boxes. A plain name also matches as part of a longer one, so several may fit and the first is
 * taken.
 */
const tick = (page: Page, name: string | RegExp) => front(page).getByRole('checkbox', { name }).filter({ visible: true }).first();
/**
 * exact is needed here: 保养 is also a part of 设备保养, and without it both switches could match.
 */
const rightSwitch = (page: Page, name: string) =>
  front(page).getByRole('switch', { name, exact: true }).filter({ visible: true });
const ownQuestion = (page: Page) => dialog(page).getByText('这会收回您自己的权限');
const roleOf = ({ store }: Factory, name: string) => organisation(store).roles.find((role) => role.name === name)!;
const openPerson = (page: Page, { id }: { id: string }) => page.goto(`/#/UserEditManagePage?recordId=${id}`);
async function openRights(page: Page, person: { id: string }) {
  await openPerson(page, person);
  await fromMenu(page, '编辑');
  await row(page, 'APP端权限').tap();
}

test('a new person stands in the list once his phone and password are good, and not twice', async ({ page, factory }) => {
  await page.goto('/#/OrgManageHome');
  await button(page, '新增员工').tap();
  await field(page, '姓名').fill('艾青');
  await field(page, '工号').fill('A-77');
  await row(page, '国际电话区号').tap();
  await button(page, /印度尼西亚/).tap();
  // Eight digits, one short of the least that is allowed here. The later number has twelve, which
  // is the most.
  await field(page, '登录手机').fill('12345678');
  const password = field(page, '登录密码');
  // Long enough at six letters but without a digit, so it is refused; abc123 has both and passes.
  // The complaint comes only once the phone is good.
  await password.fill('abcdef');
  await expect(password).toHaveAttribute('type', 'password');
  await button(page, '👁').tap();
  await expect(password).toHaveAttribute('type', 'text');
  await row(page, '所在部门').tap();
  await button(page, '品质部').tap();
  await row(page, '车间属性').tap();
  await tick(page, '注塑').tap();
  await tick(page, '装配').tap();
  await button(page, '确定').tap();

  const save = button(page, '保存');
  await save.tap();
  await expect(page.getByText('请输入9~12位有效手机号')).toBeVisible();
  await field(page, '登录手机').fill('123456789012');
  await save.tap();
  await expect(page.getByText('请输入密码为6-16位字母数字组合')).toBeVisible();
  await password.fill('abc123');
  // The person is added, but the page is not told. The next 保存 must therefore ask before posting,
  // and cancelling that question keeps him from being added twice.
  await loseAnswer(page, 'POST/addPerson');
  await save.tap();
  await expect(page.getByText('可能已')).toBeVisible();
  await save.tap();
  await button(page, '取消').tap(); // rather looks first
  await page.goBack();
  await expect(button(page, /艾青/)).toBeVisible();

  const [form, ...others] = sent(factory, 'addPerson');
  expect(others).toEqual([]);
  const department = organisation(factory.store).departments.find(({ name }) => name === '品质部')!;
  expect(form).toMatchObject({ pid: department.id, systemTypes: 'IMM,ASSEMBLY', areaCode: '+62', password: 'abc123' });
  // The password belongs in the form alone, so nothing may appear in the query.
  expect(factory.received('addPerson')[0]!.query).toEqual({});
});

test('a person is changed on the page that shows him, his roles at once', async ({ page, factory }) => {
  const person = factory.store.people.find(({ job }) => job === '检验员')!;
  person.name = '安静'; // at the top of the list
  factory.answer('GET/getPersonDetail', { code: '0', msg: '稍后再试' }, { times: 1 });
  await page.goto('/#/OrgManageHome');
  await button(page, /安静/).tap();
  await button(page, '重新加载').tap();
  await expect(front(page).getByText(person.phone).filter({ visible: true })).toBeVisible();
  await fromMenu(page, '编辑');
  await field(page, '姓名').fill('');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入姓名')).toBeVisible();
  await field(page, '姓名').fill('安宁');

  await row(page, '角色').tap();
  await expect(tick(page, '检验员')).toBeChecked();
  await tick(page, '班组长').tap();
  await loseAnswer(page, 'POST/resetRoles');
  await button(page, '确定').tap();
  await expect(page.getByText('可能已')).toBeVisible();
  // Going back reads the person again. With that reading refused as well, his roles stay unknown
  // until 角色 is tapped, which reads them once more.
  factory.answer('GET/getPersonDetail', { code: '0', msg: '稍后再试' }, { times: 1 });
  await page.goBack();
  await expect(page.getByText('稍后再试')).toBeVisible();
  await row(page, '角色').tap(); // what the server has made of it is read before it can be changed
  await expect(tick(page, '班组长')).toBeChecked();
  await tick(page, '检验员').tap();
  await button(page, '确定').tap();
  await expect(row(page, '角色')).toContainText('班组长');
  expect(roleOf(factory, '检验员').people).not.toContain(person);

  await button(page, '保存').tap();
  await expect(button(page, '保存')).toHaveCount(0);
  // One form only, since toMatchObject also compares the length of a list. The role goes out here
  // because it was read again after the lost answer.
  expect(sent(factory, 'updatePersonInfo')).toMatchObject([
    { pid: person.id, name: '安宁', role: '班组长', systemTypes: 'IMM,CNC,ASSEMBLY' },
  ]);
  await page.goBack();
  await expect(button(page, /安宁/)).toBeVisible();
});

test('a name is saved though nobody knows the roles, which are saved by themselves', async ({ page, factory }) => {
  const person = factory.store.people.find(({ job }) => job === '检验员')!;
  await page.goto(`/#/UserEditManagePage?recordId=${person.id}`);
  await fromMenu(page, '编辑');
  await row(page, '角色').tap();
  await tick(page, '班组长').tap();
  await loseAnswer(page, 'POST/resetRoles');
  await button(page, '确定').tap();
  await expect(page.getByText('可能已')).toBeVisible();
  // This answer is not let through at all, so the roles stay unknown for the rest of the test. The
  // name must be editable and savable all the same.
  await holdAnswers(page, 'GET/getPersonDetail');
  await page.goBack();
  await field(page, '姓名').fill('安宁');
  await button(page, '保存').tap();
  await expect.poll(() => sent(factory, 'updatePersonInfo')).toMatchObject([{ name: '安宁' }]);
  // An unknown role is left out, or the form could overwrite what resetRoles has just stored.
  expect(sent(factory, 'updatePersonInfo')[0]).not.toHaveProperty('role');
});

test('who takes a right from himself is asked first', async ({ page, factory }) => {
  const [self, other] = factory.store.people as [Person, Person];
  await openRights(page, self);
  await rightSwitch(page, '质量管理').tap();
  await expect(ownQuestion(page)).toBeVisible();
  await button(page, '取消').tap();
  await expect(rightSwitch(page, '质量管理')).toBeChecked();
  await page.goBack();

  // Giving up the role 厂长 costs him rights too, so the same question comes before the roles are
  // posted.
  await row(page, '角色').tap();
  await tick(page, '厂长').tap();
  await button(page, '确定').tap();
  await expect(ownQuestion(page)).toBeVisible();
  await button(page, '取消').tap();
  expect(sent(factory, 'openOrClosePermission')).toEqual([]);
  expect(sent(factory, 'resetRoles')).toEqual([]);

  await openRights(page, other);
  await rightSwitch(page, '质量管理').tap();
  await expect(rightSwitch(page, '质量管理')).not.toBeChecked();
  // A single right is gone, the other person's: taking it needed no question, and the user's own
  // two attempts left nothing behind.
  expect(takenRights(factory.store).size).toBe(1);
});

test('a switch goes back when the server refuses, and a group shows what was changed in its module', async ({
  page,
  factory,
}) => {
  const person = factory.store.people[9]!;
  await openRights(page, person);
  factory.answer('POST/openOrClosePermission', { code: '0', msg: '不能修改' }, { times: 1 });
  await rightSwitch(page, '设备管理').tap();
  await expect(page.getByText('不能修改')).toBeVisible();
  await expect(rightSwitch(page, '设备管理')).toBeChecked();
  await row(page, '设备保养').tap();
  await rightSwitch(page, '保养').tap();
  await rightSwitch(page, '查看').tap();
  // With 保养 and 查看 both off inside the module, the switch of the whole group is off as well,
  // though nobody tapped it.
  await expect(rightSwitch(page, '设备保养')).not.toBeChecked();
  expect(sent(factory, 'openOrClosePermission').at(-1)).toMatchObject({ on: '0', category: '2', pid: person.id, pType: '1' });
  await page.goBack();
  await expect(row(page, '设备保养')).not.toContainText('查看');
});

test('people are moved to another role, taken out of it and added', async ({ page, factory }) => {
  const role = roleOf(factory, '调机员');
  // The names are copied now, because moving people changes role.people. The role has three: two
  // are moved, and the third must be the only row left.
  const [first, second, third] = [...role.people].map(({ name }) => name) as [string, string, string];
  forbidden(factory.store).add('v2/POST/batchDelete');
  await page.goto('/#/OrgManageHome');
  await tab(page, '角色管理').tap();
  await button(page, '调机员').tap();
  await fromMenu(page, '批量删除');
  await expect(page.getByText('没有功能权限')).toBeVisible();
  await fromMenu(page, '批量移动');
  // Nobody is ticked yet. force skips Playwright's check that the button is enabled, so the tap
  // arrives either way and the hint can be seen.
  await button(page, '确认移动').tap({ force: true });
  await expect(page.getByText('请先选择人员')).toBeVisible();
  await tick(page, first).tap();
  await tick(page, second).tap();
  await button(page, '确认移动').tap();
  await arrivesAt(page, '请选择移动到的角色');
  await expect(button(page, '厂长')).toHaveCount(0); // nobody can move there
  factory.answer('POST/batchMobile', { code: '0', msg: '稍后再试' }, { times: 1 });
  await button(page, '班组长').tap();
  await expect(page.getByText('稍后再试')).toBeVisible();
  // The target role is tapped three times: refused, then lost, then stopped at the question that
  // follows a lost answer. That makes two posts, not three.
  await loseAnswer(page, 'POST/batchMobile');
  await button(page, '班组长').tap();
  await expect(page.getByText('可能已')).toBeVisible();
  await button(page, '班组长').tap();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  expect(sent(factory, 'batchMobile')).toHaveLength(2);
  await page.goBack();
  await expect(rows(page)).toHaveText([new RegExp(third)]);
  await expect(tick(page, third)).toHaveCount(0);

  await fromMenu(page, '添加人员');
  await button(page, '确定').tap();
  await expect(page.getByText('请先选择人员')).toBeVisible();
  await front(page).getByRole('textbox').filter({ visible: true }).fill(factory.store.people[0]!.phone);
  await tick(page, factory.store.people[0]!.name).tap();
  await button(page, '确定').tap();
  await expect(rows(page)).toHaveCount(2);
  // Adding people to a role uses the same request as moving them, with this role as the target and
  // an empty locPid.
  expect(sent(factory, 'batchMobile').at(-1)).toMatchObject({ pid: role.id, organizeType: 'role', locPid: '' });
});

test('whoever was ticked stays so when the server refuses to take him out of a role', async ({ page, factory }) => {
  const role = roleOf(factory, '调机员');
  const [first] = role.people;
  await page.goto('/#/OrgManageHome');
  await tab(page, '角色管理').tap();
  await button(page, '调机员').tap();
  await fromMenu(page, '批量删除');
  await tick(page, first!.name).tap();
  // The selection must outlive the refusal, since the second 删除 is tapped without ticking anyone
  // again.
  factory.answer('POST/batchDelete', { code: '0', msg: '稍后再试' }, { times: 1 });
  await button(page, '删除').tap();
  await expect(page.getByText('稍后再试')).toBeVisible();
  await expect(tick(page, first!.name)).toBeChecked();
  await button(page, '删除').tap();
  await expect.poll(() => role.people).not.toContain(first);
  await expect(front(page).getByRole('checkbox')).toHaveCount(0);
});

test('roles and departments come and go', async ({ page, factory }) => {
  // Refused twice, so that the list is still not known when the role is first confirmed. The
  // dialog has to keep the typed name, because the second 确认 is tapped without typing it again.
  factory.answer('GET/getOrganizeList', { code: '0', msg: '稍后再试' }, { times: 2 });
  await page.goto('/#/OrgManageHome');
  await tab(page, '角色管理').tap();
  await button(page, '添加角色').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('请输入角色名称').last()).toBeVisible();
  await dialog(page).getByRole('textbox').fill('安全员');
  await button(page, '确认').tap();
  await expect(page.getByRole('status').filter({ hasText: '稍后再试' })).toBeVisible(); // nobody knows yet what it is to belong to
  await button(page, '确认').tap();
  const added = rows(page).filter({ hasText: '安全员' });
  await scrollTo(page, added);
  factory.answer('POST/deleteOrganizeMember', { code: '0', msg: '角色使用中' }, { times: 1 });
  await added.getByRole('button', { name: '删除' }).tap();
  await expect(page.getByText('角色使用中')).toBeVisible();
  await added.getByRole('button', { name: '删除' }).tap();
  await expect(added).toHaveCount(0);
});

test.describe('in a CNC plant', () => {
  // Applies to this block alone and logs in to a CNC plant, where the tab is 部门管理 instead of 生产人员.
  test.use({ login: { systemType: 'CNC' } });

  test('departments take the place of production users', async ({ page, factory }) => {
    factory.answer('GET/getOrganizeList', { code: '0', msg: '稍后再试' }, { times: 1 });
    await page.goto('/#/OrgManageHome');
    await tab(page, '部门管理').tap();
    await button(page, '重新加载').tap();
    await button(page, '新增部门').tap();
    await expect(page.getByText('华辰精密制造')).toBeVisible();
    await button(page, '保存').tap();
    await expect(page.getByText('请输入部门名称')).toBeVisible();
    await field(page, '部门名称').fill('安环部');
    await button(page, '保存').tap();
    await expect(button(page, '安环部')).toBeVisible();

    await button(page, '搜索').tap();
    await arrivesAt(page, '查找');
    await front(page).getByRole('textbox').filter({ visible: true }).fill('部');
    await page.keyboard.press('Enter');
    await button(page, '计划部').tap();
    await arrivesAt(page, '计划部');
    const planner = factory.store.people.findLast(({ department }) => department === '计划部')!;
    await button(page, '批量移动').tap();
    await tick(page, planner.name).tap();
    await button(page, '确认移动').tap();
    await arrivesAt(page, '请选择部门');
    await button(page, '安环部').tap();
    await expect(rows(page)).toHaveCount(2);
    await expect(front(page).getByRole('checkbox')).toHaveCount(0);
    expect(planner.department).toBe('安环部');
  });
});

test('production users are added together, found, changed and deleted', async ({ page, factory }) => {
  await page.goto('/#/OrgManageHome');
  await tab(page, '生产人员').tap();
  await button(page, '新增员工').tap();
  const submit = button(page, '提交');
  await submit.tap();
  await expect(page.getByText('请输入姓名')).toBeVisible();
  await field(page, '工号').fill('SC900');
  await submit.tap();
  expect(sent(factory, 'addProductionUser')).toEqual([]);
  await field(page, '姓名').fill('阿福');
  // Two more blank entries make three. Only the last of them is given a name, and the blank one
  // between must not be posted.
  for (const _ of [2, 3]) await button(page, '+ 新增员工').tap();
  await field(page, '姓名').last().fill('阿贵');
  await submit.tap();
  await expect(button(page, /阿福/)).toBeVisible();
  // A missing job number goes out as null rather than as an empty string, and id is null for
  // people still to be created.
  expect(JSON.parse(sent(factory, 'addProductionUser')[0]!.userData!)).toEqual([
    { id: null, userName: '阿福', jobNum: 'SC900' },
    { id: null, userName: '阿贵', jobNum: null },
  ]);

  await button(page, '搜索').tap();
  await arrivesAt(page, '查找');
  await front(page).getByRole('textbox').filter({ visible: true }).fill('SC900');
  await page.keyboard.press('Enter');
  await button(page, '取消').tap(); // what was found stays
  await button(page, /阿福/).tap();
  await fromMenu(page, '编辑');
  await field(page, '姓名').fill('阿福林');
  await field(page, '工号').fill('');
  await button(page, '保存').tap();
  await arrivesAt(page, '查找');
  await page.goBack();
  await button(page, /阿福林/).tap();
  const remove = async () => {
    await fromMenu(page, '删除');
    await button(page, '确认').tap();
  };
  factory.answer('POST/delProductionUser', { code: '0', msg: '稍后再试' }, { times: 1 });
  // Counted before the refused deletion, so that a higher number afterwards shows the list being
  // read again because of it.
  const asked = factory.received('GET/getProductionUserList').length;
  await remove();
  await expect(page.getByText('稍后再试')).toBeVisible();
  await expect.poll(() => factory.received('GET/getProductionUserList').length).toBeGreaterThan(asked);
  // This time the deletion is carried out and only its answer is lost. The page ends at the list,
  // which no longer has the name.
  await loseAnswer(page, 'POST/delProductionUser');
  await remove();
  await expect(button(page, /阿贵/)).toBeVisible();
  await expect(button(page, /阿福林/)).toHaveCount(0);
});

test.describe('where phones have ten digits', () => {
  test.use({ preferences: { areaCode: '+1', phonePlace: '10' } });

  test('a new person’s may have them, too', async ({ page }) => {
    await page.goto('/#/UserAddManagePage');
    await field(page, '姓名').fill('艾青');
    await field(page, '工号').fill('A-77');
    // Ten digits, as the preferences ask. The phone is checked before the password, so the
    // complaint about a missing password proves that the number was accepted.
    await field(page, '登录手机').fill('6145550142');
    await button(page, '保存').tap();
    await expect(page.getByText('请输入登录密码')).toBeVisible();
  });
});
