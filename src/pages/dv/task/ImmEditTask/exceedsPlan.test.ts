import { expect, test } from 'vitest';
import { exceedsPlan } from './exceedsPlan';

test.each([
  // task, plan, left of it, new quantity
  [100, '300', '50', 150, false],
  [100, '300', '50', 151, true],
  [100, '300', '0', 90, false],
  [300, '300', '0', 300, false],
  [300, '300', '0', 290, true], // nothing else would make up for it
  [300, null, '0', 400, false],
  [300, '300', '', 400, false],
])('a task of %i in a plan of %s with %s left, changed to %i: %s', (planned, planPlanQty, noAssignPlanQty, quantity, exceeds) =>
  expect(exceedsPlan({ planned, planPlanQty, noAssignPlanQty }, quantity)).toBe(exceeds),
);
