/*
 * Draws a single line of a report, choosing the view by the key that the line carries.
 */
import { hexToColor } from '@/page_kit/record/hexToColor';
import { LmtTable } from '@/page_kit/record/LmtTable';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { DividedBar } from './DividedBar';
import { Headline } from './Headline';
import type { Bar, ReportLine } from './lines';
import style from './ReportLineView.module.css';

/**
 * A bar without a secondValue passes undefined on, so plain counts and divided hours share this
 * view.
 */
const RankedBar = ({ title, label, value, most, color, secondValue }: Bar) => (
  <div class={style.bar}>
    <span class={style.title}>{title}</span>
    <span class={style.value}>{label}</span>
    <DvHorizontalProgressBar
      label={title}
      class={style.progress}
      value={value}
      maxValue={most}
      color={hexToColor(color)}
      secondValue={secondValue}
      fillSecond
    />
  </div>
);

export function ReportLineView({ row }: { row: ReportLine }) {
  if ('figures' in row) return <Headline {...row} />;
  if ('heading' in row) return <h2 class={style.heading}>{row.heading}</h2>;
  if ('parts' in row) return <DividedBar parts={row.parts} />;
  if ('bar' in row) return <RankedBar {...row.bar} />;
  // The checks above leave only tables. A new kind of line needs its own check before this, or it
  // is drawn as a table.
  return <LmtTable onPage report={row.table} />;
}
