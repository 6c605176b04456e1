/*
 * Turns the pointer's position over a chart into the nearest place and draws a box with that
 * place's label and values. The chosen place is state, since it changes the drawing; how the press
 * began is kept in a ref, since it matters just to the handlers. A press is recorded on
 * pointerdown, judged while it moves, and looked up again by the click that follows.
 */
import type { TargetedMouseEvent, TargetedPointerEvent } from 'preact';
import { useRef, useState } from 'preact/hooks';
import { textWidth } from '../textWidth';
import type { ChartFrame, ChartPlace } from './chartFrame';
import style from './ChartAxes.module.css';

interface Props {
  frame: ChartFrame;
  width: number;
  places: ChartPlace[];
}

const fontSize = 12;
const lineHeight = 17;
/** A finger that rests so long, in milliseconds, or moves so far, in design pixels, reads: that is no tap on what the chart lies on. */
const rest = 250;
const way = 6;

/** Says what stands where a finger touches the chart, and follows it to the side. */
export function ChartFinger({ frame, width, places }: Props) {
  const [place, setPlace] = useState<number>();
  const touch = useRef({ x: 0, time: 0, isReading: false });
  const { top, bottom, xOf, yOf, placeAt } = frame;

  const read = (event: TargetedPointerEvent<SVGRectElement>) => {
    const { currentTarget, clientX, pointerType, buttons, timeStamp } = event;
    const box = currentTarget.ownerSVGElement!.getBoundingClientRect();
    // From screen pixels to design pixels: on a 414 wide chart shown 207 wide, 50 from its left
    // edge becomes 100.
    const x = ((clientX - box.left) / box.width) * width;
    // A new press starts afresh; once it has become a reading, moving back does not undo that.
    if (event.type === 'pointerdown') touch.current = { x, time: timeStamp, isReading: false };
    else if (buttons && Math.abs(x - touch.current.x) > way) touch.current.isReading = true;
    // A mouse reads while it hovers, a finger while it presses. placeAt has no upper bound, so the
    // last place is the limit here.
    if (buttons || pointerType === 'mouse') setPlace(Math.min(places.length - 1, placeAt(x)));
  };
  // The click that ends a reading stops here, so that a tap handler on an element around the chart
  // does not get it.
  const keepFromTapping = (event: TargetedMouseEvent<SVGRectElement>) => {
    if (touch.current.isReading || event.timeStamp - touch.current.time > rest) event.stopPropagation();
  };
  // After a finger lifts, its reading stays to be looked at; it goes when the browser cancels the
  // touch, as for scrolling.
  const leave = ({ pointerType, type }: PointerEvent) => {
    if (pointerType === 'mouse' || type === 'pointercancel') setPlace(undefined);
  };

  // New data can have fewer places than before; a place beyond them shows nothing.
  const shown = place === undefined ? undefined : places[place];
  return (
    <>
      {shown && <Reading place={shown} x={xOf(place!, places.length)} frame={{ top, bottom, yOf }} width={width} />}
      <rect
        class={style.finger}
        x={0}
        y={0}
        width={width}
        height={bottom}
        onPointerDown={read}
        onPointerMove={read}
        onPointerLeave={leave}
        onPointerCancel={leave}
        onClick={keepFromTapping}
      />
    </>
  );
}

interface ReadingProps {
  place: ChartPlace;
  x: number;
  frame: Pick<ChartFrame, 'top' | 'bottom' | 'yOf'>;
  width: number;
}

function Reading({ place: { label, values }, x, frame: { top, bottom, yOf }, width }: ReadingProps) {
  const texts = [label, ...values.map(({ value }) => String(value))];
  // 28 is 20 before the values, for their coloured dots, and 8 after.
  const boxWidth = Math.max(...texts.map((text) => textWidth(text, fontSize))) + 28;
  // The box changes sides where it would be cut off: at x 380 of 414, a box 60 wide begins at 312
  // instead of 388.
  const left = x + 8 + boxWidth > width ? x - 8 - boxWidth : x + 8;
  return (
    <g class={style.reading}>
      <path d={`M${x} ${top - 8}V${bottom}`} />
      {values.map(({ color, value }, i) => (
        <circle key={i} cx={x} cy={yOf(value)} r={3.5} fill={color} />
      ))}
      <rect x={left} y={top - 8} width={boxWidth} height={texts.length * lineHeight + 8} rx={4} />
      {texts.map((text, i) => (
        <text key={i} x={left + (i ? 20 : 8)} y={top + 8 + i * lineHeight} font-size={fontSize}>
          {text}
        </text>
      ))}
      {values.map(({ color }, i) => (
        <circle key={i} cx={left + 12} cy={top + 4 + (i + 1) * lineHeight} r={3} fill={color} />
      ))}
    </g>
  );
}
