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
  /** The first and the last column to draw; all unless given. */
  columns?: [first: number, last: number];
}

/** Cells side by side, as wide as the table says. */
export function TableRow<Row>({ row, cellsOf, onTapCell, aligns, columns: [first, last] = [0, Infinity] }: RowProps<Row>) {
  const textAligns = aligns.split(' ');
  const cells = cellsOf(row).slice(first, last + 1);
  return (
    <>
      {cells.map(({ text, color, icon }, i) => {
        const column = first + i;
        const look = { class: style.cell, style: { color, textAlign: textAligns[column], gridColumn: column + 1 } };
        const content = icon ? (
          <span>
            {text}
            <DvIcon src={icon} class={style.icon} />
          </span>
        ) : (
          text
        );
        return onTapCell ? (
          <DvInkWell key={column} {...look} onTap={() => onTapCell(row, column)}>
            {content}
          </DvInkWell>
        ) : (
          <div key={column} {...look}>
            {content}
          </div>
        );
      })}
    </>
  );
}
