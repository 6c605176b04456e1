import type { CSSProperties } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTable.module.css';

export interface DvTableCell {
  text?: string | null;
  color?: string;
  icon?: string;
}

export interface RowProps<Row> {
  row: Row;
  /** What stands in a row. */
  cellsOf: (row: Row) => DvTableCell[];
  /** Makes the cells buttons. */
  onTapCell?: (row: Row, column: number) => void;
  /** How the text of each column lies, as one text: rows are drawn anew only when it changes. */
  aligns: string;
}

interface CellProps {
  cell: DvTableCell;
  class: string;
  style: CSSProperties;
  onTap?: () => void;
  tabIndex?: number;
}

export function Cell({ cell: { text, color, icon }, onTap, ...look }: CellProps) {
  const content = icon ? (
    <span>
      {text}
      <DvIcon src={icon} class={style.icon} />
    </span>
  ) : (
    text
  );
  const colored = { ...look.style, color };
  return onTap ? (
    <DvInkWell {...look} style={colored} onTap={onTap}>
      {content}
    </DvInkWell>
  ) : (
    <div {...look} style={colored}>
      {content}
    </div>
  );
}

/** Cells side by side, as wide as the table says. */
export function TableRow<Row>({ row, cellsOf, onTapCell, aligns }: RowProps<Row>) {
  const textAligns = aligns.split(' ');
  return (
    <>
      {cellsOf(row).map((cell, column) => (
        <Cell
          key={column}
          class={style.cell!}
          style={{ textAlign: textAligns[column] }}
          cell={cell}
          onTap={onTapCell && (() => onTapCell(row, column))}
        />
      ))}
    </>
  );
}
