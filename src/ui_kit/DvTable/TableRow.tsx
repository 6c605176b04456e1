/*
 * Draws the cells of one row, side by side and without an element around them, so whoever uses it
 * supplies the row's box. Each cell is a button if taps are wanted, else plain text.
 */
import type { CSSProperties } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTable.module.css';

export interface DvTableCell {
  text?: string | null;
  color?: string;
}

export interface RowProps<Row> {
  row: Row;
  /** What stands in a row. */
  cellsOf: (row: Row) => DvTableCell[];
  /** Makes the cells buttons. */
  onTapCell?: (row: Row, column: number) => void;
}

interface CellProps {
  cell: DvTableCell;
  class: string;
  style?: CSSProperties;
  onTap?: () => void;
  tabIndex?: number;
}

/**
 * The cell's colour is set after the caller's style and so replaces one given there, even when it
 * is undefined.
 */
export function Cell({ cell: { text, color }, onTap, ...look }: CellProps) {
  const colored = { ...look.style, color };
  return onTap ? (
    <DvInkWell {...look} style={colored} onTap={onTap}>
      {text}
    </DvInkWell>
  ) : (
    <div {...look} style={colored}>
      {text}
    </div>
  );
}

/** Cells side by side, as wide as the table says. */
export const TableRow = <Row,>({ row, cellsOf, onTapCell }: RowProps<Row>) => (
  <>
    {cellsOf(row).map((cell, column) => (
      <Cell key={column} class={style.cell!} cell={cell} onTap={onTapCell && (() => onTapCell(row, column))} />
    ))}
  </>
);
