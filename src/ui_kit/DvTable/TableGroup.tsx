import { Component } from 'preact';
import { textWidth } from '../textWidth';
import type { SeenColumns } from './SeenColumns';
import { type DvTableCell, type RowProps, TableRow } from './TableRow';
import style from './DvTable.module.css';

/** What all groups of a table are drawn with. */
export interface GroupLook<Row> extends Omit<RowProps<Row>, 'row' | 'columns'> {
  /** Of the columns, in design pixels, as one text. */
  widths: string;
  isFirstFixed: boolean;
  seenColumns: SeenColumns;
}

interface Props<Row> extends GroupLook<Row> {
  row: { rows: readonly Row[] };
}

/** As the style sheet has them. */
const [fontSize, lineHeight, side, lowest] = [13, 18, 8, 44];

/** As high as the longest text needs. It is told before it is drawn: the names that stay lie in a layer of their own over the row. */
function heightOf(cells: DvTableCell[], widths: number[]) {
  const lines = cells.map(({ text, icon }, column) => {
    const room = widths[column]! - side;
    if (!text || (text.length * fontSize <= room && !icon)) return 1;
    return Math.ceil((textWidth(text, fontSize) * 1.05 + (icon ? 16 : 0)) / room);
  });
  return Math.max(lowest, Math.max(...lines) * lineHeight + 12);
}

/**
 * Some rows of a long table. A browser moves every element that stays by itself, so the names of all these rows are one: a table of thousands
 * follows the finger to the side.
 */
export class TableGroup<Row> extends Component<Props<Row>> {
  private columns = this.props.seenColumns.now;

  override componentDidMount() {
    if (this.columns) this.props.seenColumns.add(this);
  }
  override componentWillUnmount() {
    this.props.seenColumns.remove(this);
  }

  complete() {
    this.columns = undefined;
    this.forceUpdate();
  }

  override render({ row: { rows }, widths, isFirstFixed, seenColumns: _, ...shared }: Props<Row>) {
    const allWidths = widths.split(' ').map(Number);
    const heights = rows.map((row) => ({ height: `${heightOf(shared.cellsOf(row), allWidths) / 100}rem` }));
    return (
      <div class={style.group}>
        <div>
          {rows.map((row, i) => (
            <div key={i} role="listitem" class={style.row} style={heights[i]}>
              <TableRow row={row} {...shared} columns={this.columns} />
            </div>
          ))}
        </div>
        {isFirstFixed && (
          <div aria-hidden class={style.names}>
            {rows.map((row, i) => (
              <div key={i} class={style.name} style={heights[i]}>
                <TableRow row={row} {...shared} columns={[0, 0]} />
              </div>
            ))}
          </div>
        )}
      </div>
    );
  }
}
