/*
 * Walks through asking the process service a question and reading its answer: the form is filled
 * and sent, the chat opens, and a message leads to the detail of an answer. Much of it is about
 * answers that come late: `holdAnswers` keeps them back until the function it returns is called,
 * so that another choice can be made while they are outstanding.
 */
import { holdAnswers } from './gate';
import { button, field, front, row, rows, title } from './locators';
import { expect, test } from './test';

test('a question goes to the service, and its chat opens', async ({ page, factory }) => {
  const { machines, products } = factory.store.plants.IMM;
  const [first, second] = machines.filter(({ task }) => task);
  // Neither machine makes this product, so the text of the row tells where it came from: the first
  // machine, the second or the user.
  const other = products.find(({ id }) => ![first, second].some((machine) => machine!.task!.product.id === id))!;
  const { material } = other;
  const chooseMachine = async (name: string) => {
    await row(page, '设备').first().tap();
    await page.getByRole('search').getByRole('textbox').fill(name);
    await front(page).getByRole('button', { name }).filter({ visible: true }).last().tap();
  };
  await page.goto('/#/ProcessConsultPage');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入咨询内容说明')).toBeVisible();
  await field(page, '咨询内容说明').fill('产品表面有银纹');

  // Another machine makes something else, whichever answer comes last.
  const letThrough = await holdAnswers(page, 'GET/getProductInfoByMachineId');
  await chooseMachine(first!.name);
  await chooseMachine(second!.name);
  // Both answers come only now, after the second choice, and the row has to follow the second
  // machine.
  letThrough();
  await expect(row(page, '产品')).toContainText(second!.task!.product.name);

  // What the user says himself counts more.
  const letLaterThrough = await holdAnswers(page, 'GET/getProductInfoByMachineId');
  await chooseMachine(first!.name);
  await expect(row(page, '产品')).toContainText('请选择');
  await row(page, '产品').tap();
  await front(page).getByRole('search').getByRole('textbox').filter({ visible: true }).fill(other.name);
  await rows(page).filter({ hasText: other.name }).tap();
  letLaterThrough();
  // Two requests from before and the one for this last choice make three.
  await expect.poll(() => factory.received('GET/getProductInfoByMachineId').length).toBe(3);
  await expect(row(page, '产品')).toContainText(other.name);

  await row(page, '材料').tap();
  await expect(title(page, '选择材料')).toBeVisible();
  // Typed in small letters, since the search must not depend on case.
  await page.getByRole('search').getByRole('textbox').fill(material.toLowerCase());
  await rows(page).filter({ hasText: material }).tap();
  await button(page, '提交').tap();
  await expect(title(page, '客服')).toBeVisible();
  await expect(title(page, '工艺咨询')).toBeHidden();
  await expect(page.frameLocator('iframe').getByText('您好')).toBeVisible();
  const { form } = factory.received('POST/submitManufactureAdvisory')[0]!;
  expect(form).toMatchObject({
    content: '产品表面有银纹',
    deviceId: first!.id,
    productId: other.id,
    uploadParam: '1',
  });

  // This takes the frame one page further, so the first Back undoes that and only the second
  // leaves the chat.
  await page.frameLocator('iframe').getByText('常见问题').click();
  await button(page, '返回').tap(); // within the chat
  await expect(title(page, '客服')).toBeVisible();
  await button(page, '返回').tap();
  await expect(field(page, '咨询内容说明')).toHaveValue('产品表面有银纹');

  await button(page, '历史结果查询').tap();
  await expect(rows(page).first()).toContainText('产品表面有银纹');
});

test('a message leads to what the service has answered', async ({ page, factory }) => {
  await page.goto('/#/MsgListPage?msgTypeId=14&title=x');
  // Refused once, so that the reload gets the answer.
  factory.answer('GET/manufactureAdvisoryDetail', { code: '0', msg: '服务器忙' }, { times: 1 });
  await rows(page).first().getByRole('button').first().tap();
  await expect(page.getByRole('main').getByText('服务器忙')).toBeVisible();
  await button(page, '重新加载').tap();
  await expect(page.getByText('模温提高到 95 °C')).toBeVisible();
  await expect(page.getByText('已完成')).toBeVisible();
  await button(page, '继续咨询').tap();
  await expect(page.frameLocator('iframe').getByText('您好')).toBeVisible();
});
