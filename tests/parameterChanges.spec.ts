/*
 * Opens the record of changed parameters in an IMM and in a CNC plant, waits for a row with an
 * arrow in it, and scrolls on to the second page with the operation that this type of plant uses.
 */
import { rows } from './locators';
import { scrollToSecondPage } from './scrollUntil';
import { expect, test } from './test';

// Plants count the pages in different places.
for (const [systemType, operation] of [
  ['IMM', 'GET/parametricModifierList'],
  ['CNC', 'GET/getCncMachineParaList'],
] as const) {
  test.describe(systemType, () => {
    test.use({ login: { systemType } });

    test('what was changed on the machines is read page by page', async ({ page, factory }) => {
      await page.goto('/#/ParaEditRecord');
      await expect(rows(page).first()).toContainText(/ → /);
      await rows(page).first().hover();
      await scrollToSecondPage(page, factory, operation);
    });
  });
}
