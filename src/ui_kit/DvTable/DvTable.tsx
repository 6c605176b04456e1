import type { ComponentProps } from 'preact';
import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import style from './DvTable.module.css';

export interface DvTableCell {
  text?: string | null;
  color?: string;
}

interface Props extends Pick<ComponentProps<typeof DvSelfLoadingList>, 'onRefresh' | 'onLoad' | 'hasMore'> {
  head: (string | null)[];
  rows: { cells: DvTableCell[] }[];
}

const Row = ({ row: { cells } }: { row: Props['rows'][number] }) => (
  <div class={style.row}>
    {cells.map(({ text, color }, i) => (
      <span key={i} style={{ color }}>
        {text}
      </span>
    ))}
  </div>
);

/** A table that scrolls both ways; the titles and the first column stay. It loads itself, and further pages, like a list. */
export const DvTable = ({ head, rows, ...list }: Props) => (
  <div class={style.table} style={{ '--columns': head.length }}>
    <DvSelfLoadingList {...list} rows={rows} row={Row}>
      {rows.length > 0 && (
        <div class={`${style.row} ${style.head}`}>
          {head.map((title, i) => (
            <span key={i}>{title}</span>
          ))}
        </div>
      )}
    </DvSelfLoadingList>
  </div>
);
