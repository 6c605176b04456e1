/*
 * Checks flowSteps with one table row per case: the switches, the done marks and the four expected
 * results are written as short strings. Both inputs go through the read methods of their entities,
 * so the done marks start as the numbers 1 and 0 although flowSteps compares them as text.
 */
import { expect, test } from 'vitest';
import { DeviceFlowEntity, DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import { flowSteps } from './flowSteps';

const steps = ['changeMoldStatus', 'debugStatus', 'firstCheckStatus', 'inspectionCheckStatus'] as const;
const switches = { mould: 'openChangeMoldFlow', first: 'openFirstCheckFlow', inspection: 'openInspectionCheckFlow' };

// What the plant has switched on, which of the four steps the server calls done, and what shows of each.
test.each([
  ['mould first inspection', '....', '2 0 0 0'],
  ['mould first inspection', 'x...', '1 2 0 0'],
  ['mould first inspection', 'xx..', '1 1 2 0'],
  ['mould first inspection', 'xxx.', '1 1 1 2'],
  ['mould first inspection', '.x.x', '2 1 0 1'],
  ['mould inspection', 'xx..', '1 1 -1 2'],
  ['first inspection', '....', '-1 -1 2 0'],
  ['inspection', '....', '-1 -1 -1 2'],
  ['', 'xxxx', '-1 -1 -1 -1'],
])('with "%s" on and %s done, shows %s', (on, done, shown) => {
  // A switch is on if its name occurs in the text: "mould inspection" turns on openChangeMoldFlow
  // and openInspectionCheckFlow and sets openFirstCheckFlow to false.
  const flow = DeviceFlowEntity.read(Object.fromEntries(Object.entries(switches).map(([name, key]) => [key, on.includes(name)])));
  const answer = DeviceFlowStatusEntity.read(Object.fromEntries(steps.map((step, i) => [step, done[i] === 'x' ? 1 : 0])));
  const state = flowSteps(flow, answer);
  expect(steps.map((step) => state[step]).join(' ')).toBe(shown);
});
