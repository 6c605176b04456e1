/*
 * Checks which step `mainStep` names for combinations of switched-on flows and step statuses.
 */
import { expect, test } from 'vitest';
import { DeviceFlowEntity, DeviceFlowStatusEntity } from '@/entity/device/DeviceFlowEntity';
import { mainStep } from './mainStep';

const mould = { openChangeMoldFlow: true };
const first = { openFirstCheckFlow: true };

// The order of the steps counts: with `changeMoldStatus` '2' and `debugStatus` '0' both are open,
// yet 'changeMold' comes first. Only '1' counts as ended, so a missing status keeps a step open.
// Statuses of a flow that is not switched on are ignored, as the '-1' in the case of a first
// article alone shows.
test.each([
  ['nothing switched on', null, {}, undefined],
  ['no answer on the steps yet', mould, {}, 'changeMold'],
  ['a mould being changed', { ...mould, ...first }, { changeMoldStatus: '2', debugStatus: '0' }, 'changeMold'],
  ['a changed mould', mould, { changeMoldStatus: '1', debugStatus: '2' }, 'debug'],
  ['a debugged mould', mould, { changeMoldStatus: '1', debugStatus: '1' }, undefined],
  ['its first article', { ...mould, ...first }, { changeMoldStatus: '1', debugStatus: '1', firstCheckStatus: '2' }, 'firstCheck'],
  ['all done', { ...mould, ...first }, { changeMoldStatus: '1', debugStatus: '1', firstCheckStatus: '1' }, undefined],
  ['a first article alone', first, { changeMoldStatus: '-1', debugStatus: '-1', firstCheckStatus: '2' }, 'firstCheck'],
  ['a checked first article', first, { firstCheckStatus: '1' }, undefined],
  ['a patrol inspection, which holds up nothing', { openInspectionCheckFlow: true }, { inspectionCheckStatus: '2' }, undefined],
])('what comes next with %s', (_, flow, status, step) => {
  // A null flow stays null, to cover the time before the flow is known.
  const deviceFlow = flow && DeviceFlowEntity.read(flow);
  expect(mainStep({ deviceFlow, deviceFlowStatus: DeviceFlowStatusEntity.read(status) })).toBe(step);
});
