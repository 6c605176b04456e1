import { useRef, useState } from 'preact/hooks';
import { DvSeekBar } from '@/ui_kit/DvSeekBar/DvSeekBar';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { Bounds } from './bounds';
import style from './ReportSettings.module.css';

export interface BoundsProps {
  title: string;
  bounds: Bounds;
  /** Of the rates below, between and above them. */
  colors: [string, string, string];
  onChange: (bounds: Bounds) => void;
}

/** Two bounds to type or to drag. Neither passes the other: it pushes it along. */
export function BoundsView({ title, bounds, colors, onChange }: BoundsProps) {
  /** What stands in the field that is being typed in. */
  const [typed, setTyped] = useState<{ end: keyof Bounds; text: string }>();
  /** Each key counts: the 9 of a 90 must not leave the other bound at 9. */
  const before = useRef(bounds);

  const field = (end: keyof Bounds, empty: number) => {
    const type = (text: string) => {
      const value = text ? Math.min(100, Number(text)) : empty;
      setTyped({ end, text: text && String(value) });
      const { low, high } = before.current;
      onChange(end === 'low' ? { low: value, high: Math.max(high, value) } : { low: Math.min(low, value), high: value });
    };
    const focus = (hasFocus: boolean) => {
      before.current = bounds;
      if (!hasFocus) setTyped(undefined);
    };
    return (
      <>
        <DvTextFiled
          bordered
          class={style.field}
          type="numeric"
          label={`${title} ${end === 'low' ? 1 : 2}`}
          value={typed?.end === end ? typed.text : String(bounds[end])}
          formatter={integer(3)}
          onChange={type}
          onFocusChange={focus}
        />
        %
      </>
    );
  };
  /** The field may still have the focus: what was typed there no longer holds. */
  const drag = (high: number, low: number) => {
    before.current = { low, high };
    setTyped(undefined);
    onChange({ low, high });
  };
  const [below, between, above] = colors;
  return (
    <section class={style.bounds}>
      <h2>{title}</h2>
      <div class={style.fields}>
        {field('low', 0)} ~ {field('high', 100)}
      </div>
      <DvSeekBar
        label={title}
        value={bounds.high}
        secondValue={bounds.low}
        onChange={drag}
        secondColor={below}
        color={between}
        ground={above}
      />
      <div class={style.ends}>
        <span>0%</span>
        <span>100%</span>
      </div>
    </section>
  );
}
