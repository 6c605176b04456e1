import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { dateText, DvDateWidget, type DateWheels } from './DvDateWidget';
import style from './DvDatePicker.module.css';

export interface DateRange {
  start: Date;
  end: Date;
}

interface Props extends DateWheels {
  value: DateRange;
  /** Told at every turn of a wheel: the end may lie before the start. */
  onChange: (value: DateRange) => void;
  /** Stands above the two ends. */
  label?: string;
  /** A line below the two ends. */
  hint?: string;
  /** The end whose wheels show first; the start unless given. */
  edited?: keyof DateRange;
}

/** Where a period begins and ends. The wheels turn the end that was tapped. */
export function DvDateRangePicker({ value, onChange, label, hint, edited = 'start', ...wheels }: Props) {
  const [shown, show] = useState(edited);
  const end = (name: keyof DateRange) => (
    <DvInkWell class={style.end} aria-pressed={name === shown} onTap={() => show(name)}>
      {dateText(value[name], wheels)}
    </DvInkWell>
  );
  return (
    <div role="group" aria-label={label} class={style.picker}>
      {label && <p class={style.label}>{label}</p>}
      <div class={style.range}>
        {end('start')}
        <span class={style.to}>{S.loaded.to}</span>
        {end('end')}
      </div>
      {hint && <p class={style.hint}>{hint}</p>}
      <DvDateWidget key={shown} {...wheels} value={value[shown]} onChange={(date) => onChange({ ...value, [shown]: date })} />
    </div>
  );
}
