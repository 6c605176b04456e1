// Says where the app is and how its parts are found, for the script that measures it side by side with other apps. Start it first: npm start.
export default {
  name: 'lumetra',
  url: process.env.APP ?? 'http://localhost:5000/',

  async prepare(page) {
    await page.fill('[name=phone]', '13800138001');
    await page.fill('[name=password]', '123456');
    await page.tap('role=button[name="登录"]');
    await page.waitForSelector('[role=listitem]');
  },

  card: 'main [role=listitem]', // a machine's page has rows as well, but no `main`
  detail: 'role=heading[name="生产信息"]',
  label: 'section [role=listitem]',
  back: (page) => page.evaluate(() => history.back()),

  /** All tasks of the plant: 2,000 if it was started with DAYS_AHEAD=60. */
  async openRows(page) {
    await page.tap('role=tab[name="工作台"]');
    await page.tap('role=button[name="任务单"]');
  },
  row: 'body > div + div [role=listitem]', // the machines wait in the page below
};
