/*
 * Shows bars in pairs, under a line, alone and crowded, from made-up daily values. Size and label
 * come from a function, so S.loaded is read when a demo renders.
 */
import { S } from '@/resources/S';
import { DvChartBar } from './DvChartBar';

const size = () => ({ label: S.loaded.energy_past_seven_days_label, width: 414, height: 212, maxValue: 100 });
const days = (values: number[]) => values.map((value, i) => ({ label: `03-${String(i + 1).padStart(2, '0')}`, value }));
/**
 * The largest value, 141, lies above the maxValue of 100, so the scale grows to 141.
 */
const auto = days([120, 98, 134, 141, 87, 20, 0]);
const byHand = days([30, 22, 41, 18, 25, 8, 3]);

/**
 * The month asks for bars 20 wide, but 31 places leave (414 − 60) / 31 × 0.8 − 2, about 7.1.
 */
export default {
  'side by side': () => (
    <DvChartBar
      {...size()}
      bars={[
        { color: '#34c759', points: auto },
        { color: '#ff9f0a', points: byHand },
      ]}
    />
  ),
  'with a line': () => (
    <DvChartBar
      {...size()}
      barWidth={20}
      bars={[{ color: '#0a84ff', points: auto }]}
      lines={[{ color: '#ff9f0a', points: byHand }]}
    />
  ),
  'one bar': () => <DvChartBar {...size()} barWidth={20} bars={[{ color: '#0a84ff', points: auto.slice(0, 1) }]} />,
  'a month': () => (
    <DvChartBar
      {...size()}
      barWidth={20}
      bars={[{ color: '#0a84ff', points: days(Array.from({ length: 31 }, (_, i) => (i * 37) % 90)) }]}
    />
  ),
};
