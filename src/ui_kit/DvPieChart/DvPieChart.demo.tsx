/*
 * Draws the same ring of two slices with different values. They need not add up to 100: 0 and 12
 * give one closed ring, since 12 / 12 is a share of 1.
 */
import { S } from '@/resources/S';
import { DvPieChart } from './DvPieChart';

const ring = (heating: number, drive: number) => (
  <div style={{ padding: '16px', background: '#fff' }}>
    <DvPieChart
      label={S.loaded.electric_driving_ratio_label}
      slices={[
        { label: S.loaded.electrothermal_label, color: '#0a84ff', value: heating },
        { label: S.loaded.drive_label, color: '#3a559b', value: drive },
      ]}
    />
  </div>
);

export default {
  'two shares': () => ring(30, 70),
  'only one': () => ring(0, 12),
  // Slices of 0 are skipped before their share is worked out, so a sum of 0 divides nothing and
  // draws no circle.
  none: () => ring(0, 0),
};
