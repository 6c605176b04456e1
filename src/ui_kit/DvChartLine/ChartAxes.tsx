/*
 * Draws the svg around a chart's bars or lines, at coordinates that the caller has had computed by
 * chartFrame. Order is depth here: grid and axes come first, then the children, then the averages,
 * and last the finger's rectangle, which has to lie on top to receive the pointer. The viewBox
 * counts in design pixels, while the width on the screen is set in rem, so the whole drawing
 * scales together.
 */
import type { ComponentChildren } from 'preact';
import { figured } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { ChartFinger } from './ChartFinger';
import { smallFont, type ChartFrame, type ChartOptions, type ChartPlace } from './chartFrame';
import style from './ChartAxes.module.css';

interface Props extends ChartOptions {
  /**
   * Has to be computed from the same options and places as are passed here, or the marks would not
   * fit the scale.
   */
  frame: ChartFrame;
  /** What a finger is told, from left to right. */
  places: ChartPlace[];
  /**
   * Bars or lines placed with the same frame.
   */
  children: ComponentChildren;
}

/** The axes of a chart with their texts, and the averages over what is drawn between them. */
export const ChartAxes = ({ frame, label, width, height, unit, grid = true, places, children }: Props) => {
  const { left, right, top, bottom, ticks, labels, averages, fontSize } = frame;
  // Axes, grid and averages run 8 beyond the last place, which stays within the right margin of
  // 20.
  const end = right + 8;
  // Filled when the chart has a single place; its number is written above the mark if just one
  // series has a value there.
  const values = places.length === 1 ? places[0]!.values : [];
  return (
    <svg
      role="img"
      aria-label={label}
      class={style.chart}
      viewBox={`0 0 ${width} ${height}`}
      font-size={fontSize}
      style={{ width: `${width / 100}rem` }}
    >
      {grid && (
        <path
          class={style.axes}
          d={ticks
            .slice(0, -1)
            .map(({ y }) => `M${left} ${y}H${end}`)
            .join('')}
        />
      )}
      <path class={style.axes} d={`M${left} ${top - 16}V${bottom}H${end}`} />
      {ticks.map(({ y, text }) => (
        <text key={y} class={style.tick} font-size={smallFont} x={left - 6} y={y}>
          {text}
        </text>
      ))}
      {labels.map(({ x, text }) => (
        <text key={x} class={style.label} x={x} y={bottom + 17}>
          {text}
        </text>
      ))}
      {unit && (
        <text class={style.unit} font-size={smallFont} x={6} y={smallFont}>
          {unit}
        </text>
      )}
      {children}
      {values.length === 1 && (
        <text class={style.only} x={frame.xOf(0)} y={frame.yOf(values[0]!.value) - 10}>
          {values[0]!.value.toLocaleString('en')}
        </text>
      )}
      {averages.map(({ y }) => (
        <path key={y} class={style.average} d={`M${left} ${y}H${end}`} />
      ))}
      {averages.length > 0 && (
        <text class={style.averages} font-size={smallFont} x={end} y={smallFont}>
          <tspan class={style.dashes}>╌ </tspan>
          {figured(S.loaded.average_value, averages.map(({ value }) => value).join(' / '))}
        </text>
      )}
      {places.length > 0 && <ChartFinger frame={frame} width={width} places={places} />}
    </svg>
  );
};
