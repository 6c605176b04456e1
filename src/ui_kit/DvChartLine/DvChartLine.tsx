import { fontSize, scaleOf, type ChartLine } from './scale';
import style from './DvChartLine.module.css';

interface Props {
  /** What the chart is about, for those who cannot see it. */
  label: string;
  /** The labels below are those of the longest line. */
  lines: ChartLine[];
  width: number;
  height: number;
  /** The scale reaches up to here, or to the largest value above it. */
  maxValue: number;
}

/** Lines of values over a row of labels. They grow from the left when they first show, and whenever they have changed. */
export function DvChartLine({ label, lines, width, height, maxValue }: Props) {
  const { left, bottom, ticks, labels, placed } = scaleOf(lines, { width, height, maxValue });
  return (
    <svg
      role="img"
      aria-label={label}
      class={style.chart}
      viewBox={`0 0 ${width} ${height}`}
      font-size={fontSize}
      style={{ width: `${width / 100}rem` }}
    >
      <path class={style.axes} d={`M${left} 0V${bottom}H${width}`} />
      {ticks.map(({ y, text }) => (
        <text key={y} class={style.tick} x={left - 6} y={y}>
          {text}
        </text>
      ))}
      {labels.map(({ x, text }) => (
        <text key={x} class={style.label} x={x} y={bottom + 15}>
          {text}
        </text>
      ))}
      {placed.map(({ color, points }, i) => {
        const path = points.map(({ x, y }) => `${x},${y}`).join(' ');
        return (
          <g key={`${i} ${path}`} style={{ color }}>
            <polyline class={style.line} pathLength={1} points={path} />
            {points.map(({ x, y }) => (
              <circle key={x} class={style.point} cx={x} cy={y} r={2} />
            ))}
          </g>
        );
      })}
    </svg>
  );
}
