/*
 * Checks which lights and which run mode picture machineLights derives from a machine's record.
 * The results are joined into one string of names, so a light too many fails a row just as a
 * missing one does.
 */
import { expect, test } from 'vitest';
import { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';
import { machineLights } from './machineLights';

/**
 * The heating status is empty and the mould adjustment is 0, yet both lights are expected: a light
 * is left out for null, not for an empty or zero value.
 */
const all = { isFourG: 1, machineStatus: 3, motorStatus: 1, electricHeatStatus: '', moldAdjustStatus: 0, adjustStatus: 2 };

test.each([
  ['all that it tells of', all, {}, 'hot motor adjust ic_banzidong.png'],
  ['the run mode in other languages', { adjustStatus: 1 }, { language: 'en' }, 'ic_quanzidong_en.png'],
  ['one light', { isFourG: 1, machineStatus: 1, motorStatus: 0, adjustStatus: 3 }, {}, 'motor'],
  ['no lights in another state', { ...all, machineStatus: 2 }, {}, 'ic_banzidong.png'],
  ['no lights without 4G', { ...all, isFourG: 0 }, {}, 'ic_banzidong.png'],
  ['nothing on a machining centre', all, { systemType: 'CNC' }, ''],
])('shows %s', (_, detail, preferences: Record<string, string>, shown) => {
  // Language and plant type are taken from localStorage, so they have to be set before
  // machineLights is called.
  for (const [key, value] of Object.entries(preferences)) localStorage.setItem(key, value);
  const lights = machineLights(HomeMacDetailEntity.read(detail));
  const names = [
    lights.showHotStatus && 'hot',
    lights.showMotorStatus && 'motor',
    lights.showMoldAdjustStatus && 'adjust',
    lights.runPicture.split('/').at(-1),
  ];
  expect(names.filter(Boolean).join(' ')).toBe(shown);
});
