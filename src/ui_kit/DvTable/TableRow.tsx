import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTable.module.css';

export interface DvTableCell {
  text?: string | null;
  color?: string;
  icon?: string;
}

export interface DvTableRow {
  cells: DvTableCell[];
}

export interface RowProps<Row extends DvTableRow> {
  row: Row;
  /** Makes the cells buttons. */
  onTapCell?: (row: Row, column: number) => void;
  /** How the text of each column lies, as one text: rows are drawn anew only when it changes. */
  aligns: string;
}

/** Cells side by side, as wide as the table says. */
export function TableRow<Row extends DvTableRow>({ row, onTapCell, aligns }: RowProps<Row>) {
  const textAligns = aligns.split(' ');
  return (
    <div class={style.row}>
      {row.cells.map(({ text, color, icon }, column) => {
        const look = { class: style.cell, style: { color, textAlign: textAligns[column] } };
        const content = (
          <span>
            {text}
            {icon && <DvIcon src={icon} class={style.icon} />}
          </span>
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
    </div>
  );
}
