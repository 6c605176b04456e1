/*
 * Shows the line chart with each of its looks, and at the extremes of none, one and thousands of
 * points.
 */
import { S } from '@/resources/S';
import { DvChartLine } from './DvChartLine';

const size = { width: 414, height: 180, maxValue: 100 };
/**
 * They sum to 970.2 over twelve points, so the dashed average reads 80.85.
 */
const rates = [62, 71.5, 68, 80, 77, 84.2, 79, 88, 91, 86, 90, 93.5].map((value, i) => ({ label: `${i + 1}月`, value }));
/**
 * Rises and falls within 12 of the start: from 80 it gives 80, 86, 92, 83, 89, 80, 86.
 */
const temperatures = (from: number) =>
  Array.from({ length: 7 }, (_, i) => ({ label: `${8 + i}:00`, value: from + ((i * 7) % 5) * 3 }));
/**
 * Far more points than pixels, so the line is thinned before it is drawn, and the dots are left
 * out for lack of room.
 */
const many = Array.from({ length: 5000 }, (_, i) => ({
  label: `#${i + 1}`,
  value: 40 + 30 * Math.sin(i / 300) + ((i * 37) % 17),
}));

export default {
  'shade, average, unit, smooth': () => (
    <DvChartLine
      {...size}
      label="OEE"
      unit={`${S.loaded.unit}:%`}
      tickCount={5}
      lines={[{ color: '#40a9ff80', points: rates, average: true }]}
      shade
      smooth
      dots={false}
    />
  ),
  'two lines': () => (
    <DvChartLine
      {...size}
      label={S.loaded.temp_record}
      grid={false}
      lines={[
        { color: '#73d13d', points: temperatures(80) },
        { color: '#0a84ff', points: temperatures(70) },
      ]}
    />
  ),
  'one point': () => <DvChartLine {...size} label="OEE" lines={[{ color: '#0a84ff', points: rates.slice(0, 1) }]} shade />,
  // Without places, the axes and the scale still show, but no labels, and nothing answers a
  // finger.
  none: () => <DvChartLine {...size} label="OEE" lines={[]} />,
  '5000 points': () => <DvChartLine {...size} label="OEE" labelCount={6} lines={[{ color: '#0a84ff', points: many }]} shade />,
};
