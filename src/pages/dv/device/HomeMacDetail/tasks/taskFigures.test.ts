/*
 * Checks the progress figures for each type of plant and the conversion of seconds to minutes. The
 * plant type is mocked, and zero, missing or unreadable figures are expected to give 0 rather than
 * NaN or Infinity.
 */
import { expect, test, vi } from 'vitest';
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';
import { progressOf, secondToMin } from './taskFigures';

/**
 * By quantity this is 250 / 200 = 125% done and 100 / 200 = 50% planned. The given percentages
 * differ, so the rows reveal which source was used.
 */
const counts = { planQty: '200', finishQty: '250', planShouldFinishQty: '100', finishPercent: '40.5', theoryFinishPercent: '60' };

test.each<[SystemType, object, object]>([
  ['IMM', counts, { value: 125 }],
  ['ASSEMBLY', counts, { value: 125, planned: 50 }],
  ['CNC', counts, { value: 40.5, planned: 60 }],
  ['IMM', { ...counts, planQty: '0' }, { value: 0 }],
  ['ASSEMBLY', { finishQty: '250' }, { value: 0, planned: 0 }],
  ['CNC', { finishPercent: '-' }, { value: 0, planned: 0 }],
])('tells how far a task is in a plant of type %s, from %j', (type, figures, progress) => {
  vi.spyOn(AccountUtils, 'getSystemType').mockReturnValue(type);
  const { tasks } = HomeMacDetailEntity.read({ tasks: [figures] });
  expect(progressOf(tasks![0]!)).toEqual(progress);
});

// For "20", 20 / 0.6 rounds to 33, which makes 0.33.
test.each([
  ['90', '1.5'],
  ['20', '0.33'],
  ['120', '2'],
  ['', ''],
  [null, null],
  ['-', null],
])('shows %j seconds as %j minutes', (seconds, minutes) => {
  expect(secondToMin(seconds)).toBe(minutes);
});
