import { ChartAxes } from './ChartAxes';
import { averageOf, chartFrame, type ChartOptions, type ChartSeries, placesOf } from './chartFrame';
import { LineView, type LineLook } from './LineView';

export interface ChartLine extends ChartSeries {
  /** Shows the average as a dashed line: this one, or that of the points. */
  average?: number | true;
}

interface Props extends ChartOptions, LineLook {
  /** The labels below are those of the longest line. */
  lines: ChartLine[];
}

/** Lines of values over a row of labels. */
export function DvChartLine({ lines, shade, smooth, dots, ...options }: Props) {
  const places = placesOf(lines);
  const averages = lines
    .filter(({ average, points }) => average !== undefined && points.length)
    .map((line) => (line.average === true ? averageOf(line.points.map(({ value }) => value)) : line.average!));
  const frame = chartFrame(options, { places, averages });
  return (
    <ChartAxes {...options} frame={frame} places={places}>
      {lines.map(({ color, points }, i) => (
        <LineView key={i} frame={frame} color={color} points={points} shade={shade} smooth={smooth} dots={dots} />
      ))}
    </ChartAxes>
  );
}
