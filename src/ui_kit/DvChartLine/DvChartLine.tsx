import { ChartAxes } from './ChartAxes';
import { averageOf, chartFrame, type ChartOptions, type ChartPoint } from './chartFrame';
import { LineView, type LineLook } from './LineView';

export interface ChartLine {
  color: string;
  points: ChartPoint[];
  /** Shows the average as a dashed line: this one, or that of the points. */
  average?: number | true;
}

interface Props extends ChartOptions, LineLook {
  /** The labels below are those of the longest line. */
  lines: ChartLine[];
}

const valuesOf = ({ points }: ChartLine) => points.map(({ value }) => value);

/** Lines of values over a row of labels. */
export function DvChartLine({ lines, shade, smooth, dots, ...options }: Props) {
  const longest = lines.reduce<ChartPoint[]>((most, { points }) => (points.length < most.length ? most : points), []);
  const frame = chartFrame(options, {
    labels: longest.map(({ label }) => label),
    values: lines.flatMap(valuesOf),
    averages: lines
      .filter(({ average, points }) => average !== undefined && points.length)
      .map((line) => (line.average === true ? averageOf(valuesOf(line)) : line.average!)),
  });
  return (
    <ChartAxes {...options} frame={frame}>
      {lines.map(({ color, points }, i) => (
        <LineView key={i} frame={frame} color={color} points={points} shade={shade} smooth={smooth} dots={dots} />
      ))}
    </ChartAxes>
  );
}
