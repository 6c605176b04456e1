/*
 * Runs Navigator with fake page finders and checks which page ends up on top and how the promises
 * of its calls settle. A push settles when its page closes or is not opened, so the tests wait on
 * currentName() for an arrival. Pages left open carry over to the next test.
 */
import { expect, test, vi } from 'vitest';
import { DvPageController } from './DvPageController';
import { Navigator } from './Navigator';

vi.stubGlobal('history', { pushState() {}, go() {} });
vi.stubGlobal('document', {});

test('whoever waits for a page that does not open is told, and the user is told once', async () => {
  const failed = vi.fn();
  Navigator.init(async () => undefined, failed);
  // The second push gives up the first before either finder has answered, so the first ends
  // without reaching onFailure.
  const asked = await Promise.allSettled([Navigator.push('/Nowhere'), Navigator.push('/Nowhere')]);
  expect(asked).toMatchObject([{ reason: { name: 'AbortError' } }, { reason: { name: 'AbortError' } }]);
  expect(failed).toHaveBeenCalledOnce();
});

test('a link that is followed while the app starts opens over the main page', async () => {
  let arrive = () => {};
  Navigator.init(async (path) => {
    if (path === '/Linked') await new Promise<void>((done) => (arrive = done));
    return { Controller: DvPageController, View: () => null };
  }, vi.fn());
  void Navigator.push('/Linked', undefined, { isLink: true });
  // This opens as the sole page, and such a call leaves the pending link alone; a plain push here
  // would give it up.
  void Navigator.clearAndPush('/MainPage');
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/MainPage'));
  arrive();
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/Linked'));
});

test('a page answers for the one that it has replaced, and says by Back that it has changed something', async () => {
  let opened: DvPageController | undefined;
  class Controller extends DvPageController {
    override onInit = () => void (opened = this);
  }
  Navigator.init(async () => ({ Controller, View: () => null }), vi.fn());
  void Navigator.push('/List');
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/List'));
  const form = Navigator.push('/Form');
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/Form'));
  void Navigator.replace('/Record');
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/Record'));

  // The timer keeps isWorking true past the next line, so leave() finds the page busy and closes
  // nothing.
  const work = opened!.once(() => new Promise((done) => setTimeout(done)));
  Navigator.leave();
  expect(Navigator.currentName()).toBe('/Record');
  await work;
  opened!.route.outcome = true;
  Navigator.leave();
  // The form closed when it was replaced, but its result waits for that of its successor.
  expect(await form).toBe(true);
});

test('of records that are tapped one after the other while their page is on its way, the last one opens', async () => {
  const arrivals: (() => void)[] = [];
  const opened: unknown[] = [];
  class Controller extends DvPageController {
    override onInit = () => void opened.push(this.route.args);
  }
  Navigator.init(async () => {
    await new Promise<void>((arrive) => arrivals.push(arrive));
    return { Controller, View: () => null };
  }, vi.fn());
  const others = Promise.allSettled([Navigator.push('/List'), Navigator.push('/Detail', { id: '1' })]);
  void Navigator.push('/Detail', { id: '2' });
  // Both loads of /Detail finish, yet the first was given up when the second push began, so no
  // controller is made for id 1.
  arrivals.forEach((arrive) => arrive());
  expect(await others).toMatchObject([{ reason: { name: 'AbortError' } }, { reason: { name: 'AbortError' } }]);
  await vi.waitFor(() => expect(Navigator.currentName()).toBe('/Detail'));
  expect(opened).toEqual([{ id: '2' }]);
});
