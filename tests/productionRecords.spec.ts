/*
 * Reports one quantity for the records of two shifts together and checks how the store splits it
 * between them.
 */
import { hour } from '../factory/store/Clock';
import { productionRecords, totalsOf } from '../factory/store/productionRecords';
import { button, field, row, tab } from './locators';
import { expect, test } from './test';

test('what two shifts have made is reported of each of them', async ({ page, factory }) => {
  const plant = factory.store.plants.IMM;
  const machine = plant.machines.find(({ task }) => task?.together.length === 1)!;
  // Must come before the records are read, or there would be no second shift among them.
  factory.clock.pass(12 * hour); // the night shift has begun
  // Functions, so that each call works out the totals afresh, after the report too.
  const [night, day] = productionRecords(plant, { machine, task: machine.task }).map((record) => () => totalsOf(record));
  const { good } = night!();
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await row(page, '生产记录').tap();
  for (const place of [0, 1])
    await page
      .getByRole('checkbox')
      .nth(place)
      .tap({ position: { x: 200, y: 20 } });
  await button(page, '确定').tap();
  // The night shift takes up to what it made, and the remaining 5 go to the day shift.
  await field(page, '合格数').fill(String(good + 5));
  await button(page, '提交').tap();
  await expect.poll(() => [night!().reportedGood, day!().reportedGood]).toEqual([good, 5]);
});
