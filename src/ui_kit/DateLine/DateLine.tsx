import type { ComponentChild } from 'preact';
import { S } from '@/resources/S';
import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import { inWholes } from '../inWholes';
import style from './DateLine.module.css';

export interface DateLineEntry {
  day: string | null;
  timePoint: string | null;
  event: string | null;
  /** An addition to the event in a colour of its own: eight hexadecimal digits, of which the first two are how opaque it is. */
  subEvent?: string | null;
  subEventColor?: string | null;
  operator?: string | null;
}

const cssColor = (argb: string | null | undefined) => (argb ? `#${argb.slice(2)}${argb.slice(0, 2)}` : undefined);

/** The line runs from the first entry to the last. */
type Ends = Partial<Record<'first' | 'last', DateLineEntry>>;

function Entry({ row, first, last }: { row: DateLineEntry } & Ends) {
  const { day, timePoint, event, subEvent, subEventColor, operator } = row;
  return (
    <div class={`${style.entry} ${row === first ? style.first : ''} ${row === last ? style.last : ''}`}>
      <div class={style.time}>
        {day ?? S.loaded.un_know}
        <small>{timePoint}</small>
      </div>
      <div class={style.event}>
        {inWholes(event)}
        {subEvent && <span style={{ color: cssColor(subEventColor) }}>{subEvent}</span>}
        <small>{operator}</small>
      </div>
    </div>
  );
}

interface Props {
  entries: DateLineEntry[];
  /** Reads them, when the line first shows and whenever the user pulls it down. */
  onRefresh: () => Promise<unknown>;
  onLoad?: () => Promise<unknown>;
  hasMore?: boolean;
  /** What shows when there are none, if not the usual picture. */
  empty?: ComponentChild;
}

/** What has happened to a record, along a line of time. */
export const DateLine = ({ entries, ...rest }: Props) => (
  <div class={style.line}>
    <DvSelfLoadingList {...rest} rows={entries} row={Entry} shared={{ first: entries[0], last: entries.at(-1) } satisfies Ends} />
  </div>
);
