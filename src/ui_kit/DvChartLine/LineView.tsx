import { useId } from 'preact/hooks';
import type { ChartFrame, ChartPoint } from './chartFrame';
import { smoothPath, straightPath, visible } from './linePath';
import style from './DvChartLine.module.css';

export interface LineLook {
  /** Fills what lies below the line. */
  shade?: boolean;
  /** Curves in place of corners. */
  smooth?: boolean;
  /** Marks every point, if there is room for it; true unless told otherwise. */
  dots?: boolean;
}

interface Props extends LineLook {
  frame: ChartFrame;
  color: string;
  points: ChartPoint[];
}

/** So far apart, dots can be told from each other. */
const dotRoom = 6;
const dotSize = 2;
/** Of a dot that is all there is. */
const loneDotSize = 4;

/** One line of a chart. It grows from the left when it first shows, and whenever it has changed. */
export function LineView({ frame, color, points, shade, smooth, dots = true }: Props) {
  const id = useId();
  const { top, bottom, spacing, xOf, yOf } = frame;
  const places = points.map(({ value }, i) => ({ x: xOf(i, points.length), y: yOf(value) }));
  const first = places[0];
  const last = places.at(-1);
  if (!first || !last) return null;
  const isAlone = first === last;
  const path = (smooth ? smoothPath : straightPath)(visible(places));
  const area = isAlone ? `M${first.x - 2} ${first.y}h4V${bottom}h-4Z` : `${path}V${bottom}H${first.x}Z`;
  return (
    <g key={path} class={style.lines} style={{ color }}>
      {shade && (
        <>
          <linearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} x2={0} y1={top} y2={bottom}>
            <stop stop-color="#40a9ff87" />
            <stop offset={1} stop-color="#40a9ff00" />
          </linearGradient>
          <path d={area} fill={`url(#${id})`} />
        </>
      )}
      <path class={style.line} d={path} />
      {(isAlone || (dots && spacing >= dotRoom)) &&
        places.map(({ x, y }) => <circle key={x} class={style.point} cx={x} cy={y} r={isAlone ? loneDotSize : dotSize} />)}
    </g>
  );
}
