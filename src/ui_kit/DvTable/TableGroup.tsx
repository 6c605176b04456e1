import { Component } from 'preact';
import { textWidth } from '../textWidth';
import { Cell, type DvTableCell, type RowProps, TableRow } from './TableRow';
import style from './DvTable.module.css';

/** What all groups of a table are drawn with. */
export interface GroupLook<Row> extends Omit<RowProps<Row>, 'row'> {
  /** Of the columns, in design pixels, as one text. */
  widths: string;
  isFirstFixed: boolean;
}

interface Props<Row> extends GroupLook<Row> {
  rows: readonly Row[];
  /** Else the names stand for the rows. */
  isWhole: boolean;
  /** Told in design pixels. */
  onHeight: (height: number) => void;
}

/** So many rows are drawn at once. */
export const groupSize = 4;
/** As the style sheet has them. */
const [fontSize, lineHeight, side] = [13, 18, 8];
/** Of a row with a single line of text. */
export const lowestRow = 44;

/** As high as the longest text needs. It is told before it is drawn: the names that stay lie in a layer of their own over the row. */
function heightOf(cells: DvTableCell[], widths: number[]) {
  const lines = cells.map(({ text }, column) => {
    const room = widths[column]! - side;
    if (!text || text.length * fontSize <= room) return 1;
    const isBroken = text.match(/[!-~]+/g)?.some((word) => textWidth(word, fontSize) > room); // and begins on a line of its own
    return Math.ceil((textWidth(text, fontSize) * 1.05) / room) + Number(isBroken ?? false);
  });
  return Math.max(lowestRow, Math.max(...lines) * lineHeight + 12);
}

const isSame = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && (a.every((row, i) => row === b[i]) || JSON.stringify(a) === JSON.stringify(b));

/**
 * Some rows of a long table. A browser moves every element that stays by itself, so the names of all these rows are one: a table of thousands
 * follows the finger to the side.
 */
export class TableGroup<Row> extends Component<Props<Row>> {
  override shouldComponentUpdate(next: Props<Row>) {
    const { cellsOf, onTapCell, widths, isFirstFixed, isWhole, rows } = this.props;
    const isLike =
      cellsOf === next.cellsOf &&
      onTapCell === next.onTapCell &&
      widths === next.widths &&
      isFirstFixed === next.isFirstFixed &&
      isWhole === next.isWhole;
    return !isLike || !isSame(rows, next.rows);
  }

  override render({ rows, isWhole, onHeight, widths, isFirstFixed, ...shared }: Props<Row>) {
    const { cellsOf, onTapCell } = shared;
    const allWidths = widths.split(' ').map(Number);
    const heights = rows.map((row) => heightOf(cellsOf(row), allWidths));
    onHeight(heights.reduce((sum, height) => sum + height, 0));
    const sizes = heights.map((height) => ({ height: `${height / 100}rem` }));
    return (
      <div class={style.group}>
        <div>
          {rows.map((row, i) => (
            <div key={i} role="listitem" class={style.row} style={sizes[i]}>
              {isWhole && <TableRow row={row} {...shared} />}
            </div>
          ))}
        </div>
        {(isFirstFixed || !isWhole) && (
          <div aria-hidden class={style.names}>
            {rows.map((row, i) => (
              <Cell
                key={i}
                class={style.name!}
                style={sizes[i]}
                cell={cellsOf(row)[0] ?? {}}
                onTap={onTapCell && (() => onTapCell(row, 0))}
                tabIndex={onTapCell && -1}
              />
            ))}
          </div>
        )}
      </div>
    );
  }
}
