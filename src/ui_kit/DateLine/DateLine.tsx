import type { ComponentChild } from 'preact';
import { DvIntl } from '../DvIntl';
import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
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

const Entry = ({ row: { day, timePoint, event, subEvent, subEventColor, operator } }: { row: DateLineEntry }) => (
  <div class={style.entry}>
    <div class={style.time}>
      {day ?? DvIntl.currentResource.un_know}
      <small>{timePoint}</small>
    </div>
    <div class={style.event}>
      {event}
      {subEvent && <span style={{ color: cssColor(subEventColor) }}>{subEvent}</span>}
      <small>{operator}</small>
    </div>
  </div>
);

interface Props {
  entries: DateLineEntry[];
  /** Reads them, when the line first shows and whenever the user pulls it down. */
  onRefresh: () => Promise<unknown>;
  onLoad?: () => Promise<unknown>;
  hasMore?: boolean;
  /** What shows when there are none, if not the usual picture. */
  empty?: ComponentChild;
}

const nothing = {};

/** What has happened to a record, along a line of time. */
export const DateLine = ({ entries, ...rest }: Props) => (
  <div class={style.line}>
    <DvSelfLoadingList {...rest} rows={entries} row={Entry} shared={nothing} />
  </div>
);
