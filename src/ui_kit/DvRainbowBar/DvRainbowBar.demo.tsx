/*
 * Shows a day in four parts, with 10 units to the hour. The first part lasts 3 hours, 30 of 90
 * units, so its colour ends at 33.333%. The space above leaves room for the tips.
 */
import { S } from '@/resources/S';
import { DvRainbowBar } from './DvRainbowBar';

export default {
  'the day of a machine': () => (
    <div style={{ display: 'grid', height: '74px', padding: '50px 16px 0' }}>
      <DvRainbowBar
        label={S.loaded.device}
        data={[
          { value: 30, color: 'var(--work)', tip: `${S.loaded.device}\n08:00 -> 11:00` },
          { value: 5, color: 'var(--fault)', tip: '11:00 -> 11:30' },
          { value: 45, color: 'var(--work)', tip: '11:30 -> 16:00' },
          { value: 10, color: 'var(--offline)', tip: '16:00 -> 17:00' },
        ]}
      />
    </div>
  ),
};
