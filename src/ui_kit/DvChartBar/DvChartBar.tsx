import { ChartAxes } from '../DvChartLine/ChartAxes';
import { chartFrame, type ChartOptions, type ChartSeries, placesOf } from '../DvChartLine/chartFrame';
import { LineView, type LineLook } from '../DvChartLine/LineView';
import style from './DvChartBar.module.css';

interface Props extends ChartOptions, Pick<LineLook, 'smooth' | 'dots'> {
  /** The bars that stand side by side at each place, from left to right. */
  bars: ChartSeries[];
  /** Lines over the bars. */
  lines?: ChartSeries[];
  /** Narrower where there are too many of them. */
  barWidth?: number;
}

/** Between the bars of one place. */
const gap = 4;

/** Bars of values over a row of labels. They grow when they first show, and whenever they have changed. */
export function DvChartBar({ bars, lines = [], barWidth = 8, smooth, dots, ...options }: Props) {
  const places = placesOf([...bars, ...lines]);
  const room = (options.width - 60) / Math.max(1, places.length);
  const width = Math.min(barWidth, Math.max(0.5, (room * 0.8) / bars.length - gap / 2));
  const groupWidth = bars.length * (width + gap) - gap;
  const frame = chartFrame(options, { places, inset: groupWidth / 2 + gap });
  const { bottom, xOf, yOf } = frame;
  const pathOf = ({ points }: ChartSeries, nth: number) =>
    points
      .map(({ value }, place) => {
        const x = xOf(place) - groupWidth / 2 + nth * (width + gap);
        return `M${x.toFixed(1)} ${bottom}V${yOf(value)}h${width.toFixed(1)}V${bottom}Z`;
      })
      .join('');
  return (
    <ChartAxes {...options} frame={frame} places={places}>
      {bars.map((series, i) => {
        const path = pathOf(series, i);
        return <path key={path} class={style.bars} fill={series.color} d={path} />;
      })}
      {lines.map((line, i) => (
        <LineView key={i} {...line} frame={frame} smooth={smooth} dots={dots} />
      ))}
    </ChartAxes>
  );
}
