import { expect, test, vi } from 'vitest';

/** Which taps at one place count, when something else appears there at `changedAt`. */
async function counted(changedAt: number, ...taps: number[]) {
  vi.resetModules();
  const { dropTremble, dropTrembleFromNow } = await import('./tremble');
  const tapAt = (timeStamp: number) => {
    const stopImmediatePropagation = vi.fn();
    dropTremble({ timeStamp, x: 20, y: 20, target: { isConnected: true }, stopImmediatePropagation } as unknown as MouseEvent);
    return stopImmediatePropagation.mock.calls.length === 0;
  };
  const now = vi.spyOn(performance, 'now').mockReturnValue(changedAt);
  const before = taps.filter((time) => time < changedAt).map(tapAt);
  dropTrembleFromNow();
  now.mockRestore();
  return [...before, ...taps.filter((time) => time >= changedAt).map(tapAt)];
}

test.each([
  ['a tremble', 1010, [1000, 1200], [true, false]],
  ['a finger that taps on and on', 1010, [1000, 1300, 1600, 1900, 2200], [true, false, false, false, true]],
  ['a second tap just as the page has come at last', 2000, [1000, 2100], [true, false]],
  ['a tap on what the user has seen', 1010, [1000, 1600], [true, true]],
  ['quick taps where nothing changes', 500, [1000, 1100, 1200], [true, true, true]],
])('%s', async (_, changedAt, taps, outcome) => {
  expect(await counted(changedAt, ...taps)).toEqual(outcome);
});

test('a tap right after Back counts, also where the last one was', async () => {
  vi.resetModules();
  const { dropTremble, dropTrembleFromNow, endTremble } = await import('./tremble');
  const stopImmediatePropagation = vi.fn();
  const tap = { x: 20, y: 20, target: { isConnected: true }, stopImmediatePropagation };
  dropTremble({ ...tap, timeStamp: performance.now() } as unknown as MouseEvent);
  dropTrembleFromNow();
  endTremble();
  dropTremble({ ...tap, timeStamp: performance.now() + 100 } as unknown as MouseEvent);
  expect(stopImmediatePropagation).not.toHaveBeenCalled();
});
