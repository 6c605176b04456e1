/*
 * Checks the line about the screening against the English texts, from no screening at all to both
 * limits at once.
 */
import { beforeAll, expect, test } from 'vitest';
import { GetShutdownScreeningEntity } from '@/entity/stop/GetShutdownScreeningEntity';
import { loadAllTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import { screeningTextOf } from './screeningText';

// The texts have to be loaded first, because screeningTextOf reads them from S.loaded whenever it
// is called.
beforeAll(async () => {
  await S.load('en');
  await loadAllTexts();
});

/**
 * With '0' and one reason the line says "filtered". The last case sets isSelectAll to '1' over it,
 * and the same list then no longer counts.
 */
const reasons = { isSelectAll: '0', stopReasonList: [{ stopReasonId: 'R1', stopReasonName: 'Power cut' }] };

test.each([
  [null, 'Unlimit | Downtime reasons Fill in+Unfilled'],
  [{ lowerStopTime: 5, ...reasons }, 'Greater than5minutes | Downtime reasons filtered'],
  [{ upperStopTime: '30', isSelectAll: '0', stopReasonList: [] }, 'Less than30minutes | Downtime reasons Fill in+Unfilled'],
  [{ lowerStopTime: '5', upperStopTime: '30', ...reasons, isSelectAll: '1' }, '5~30minutes | Downtime reasons Fill in+Unfilled'],
])('%j', (screening, text) => {
  expect(screeningTextOf(screening && GetShutdownScreeningEntity.read(screening))).toBe(`Display rules: Downtime ${text}`);
});
