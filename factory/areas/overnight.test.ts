/*
 * Sets a faked clock to the afternoon, notes the upkeep rate, moves 18 hours on and lets the store
 * catch up with goOn. What is then open must exist and be recent, and the rate must have risen.
 * Both times the same two functions read the store.
 */
import { expect, test, vi } from 'vitest';
import { Clock, hour } from '../store/Clock';
import { inspections, isDue } from '../store/inspections';
import { maintenances } from '../store/maintenances';
import { repairs } from '../store/repairs';
import { spotChecks } from '../store/spotChecks';
import { Store } from '../store/Store';
import { calls } from './call';
import { upkeepRate } from './upkeepReports';

test('the next morning, new calls, repairs, inspections and spot checks wait, and none of the day before', () => {
  // With Date alone faked, timers run as usual. A fixed 15:00 makes the 18 hours below cross
  // midnight at whatever time the test runs.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(15, 0, 0, 0) });
  try {
    const clock = new Clock();
    clock.run();
    const store = new Store('1001', clock);
    const rate = () => upkeepRate(maintenances(store).filter(({ due }) => due < clock.today));
    const before = parseFloat(rate());
    const look = () => ({
      repairs: repairs(store).orders.filter(({ state, repairer }) => state === 'waiting' && !repairer),
      calls: calls(store).filter(({ ended }) => !ended),
      inspections: inspections(store).filter(isDue),
      spotChecks: spotChecks(store).filter(({ state }) => state === '0'),
    });
    expect(look().calls.length).toBeGreaterThan(0);
    vi.setSystemTime(clock.now() + 18 * hour);
    store.goOn();
    const open = look();
    expect(open.calls.length).toBeGreaterThan(0);
    expect(open.inspections.some(({ checkType }) => checkType === '0')).toBe(true);
    expect(open.repairs.length).toBeGreaterThan(0);
    expect(open.spotChecks.length).toBeGreaterThan(0);
    expect(open.spotChecks.filter(({ date }) => date !== clock.today)).toEqual([]);
    // The minimum of an empty list is Infinity, which would pass, so the length checks above have
    // to come first.
    expect(Math.min(...open.repairs.map(({ appliedAt }) => appliedAt))).toBeGreaterThan(clock.now() - 12 * hour);
    expect(parseFloat(rate())).toBeGreaterThan(before);
    const since = [...open.calls.map(({ made }) => made.at), ...open.inspections.map(({ plannedAt }) => plannedAt)];
    expect(Math.min(...since)).toBeGreaterThan(clock.now() - 5 * hour);
  } finally {
    vi.useRealTimers();
  }
});
