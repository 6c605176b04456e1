/*
 * Fakes the browser's history and fires popstate by hand, to check how presses of Back are told
 * from the app's own travel.
 */
import { expect, test, vi } from 'vitest';
import { listenToBackKey, setLayerCount } from './backKey';

test('a press that arrives together with what the app has closed counts', async () => {
  const history = { state: null, pushState: vi.fn(), go: vi.fn() };
  let arrive: (event: { state: { layers: number } }) => void;
  vi.stubGlobal('history', history);
  vi.stubGlobal('addEventListener', (_: string, listener: typeof arrive) => (arrive = listener));
  const onBack = vi.fn();
  listenToBackKey(onBack);
  const settled = () => new Promise((done) => setTimeout(done));

  setLayerCount(3);
  await settled();
  expect(history.pushState).toHaveBeenCalledTimes(3);
  setLayerCount(2);
  await settled();
  expect(history.go).toHaveBeenCalledExactlyOnceWith(-1);
  // The pending go(-1) has set the goal at 2, so arriving at 1 leaves 2 - 1 = 1 press for onBack.
  arrive!({ state: { layers: 1 } }); // one further than the app has asked for
  expect(onBack).toHaveBeenCalledOnce();
});
