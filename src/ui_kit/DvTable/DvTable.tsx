import { Component, createRef, type ComponentProps } from 'preact';
import type { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import { LongTable } from './LongTable';
import { TableHead, type DvTableColumn } from './TableHead';
import { type DvTableCell, type RowProps, TableRow } from './TableRow';
import style from './DvTable.module.css';

interface Props<Row extends object> extends Pick<
  ComponentProps<typeof DvSelfLoadingList>,
  'onRefresh' | 'onLoad' | 'hasMore' | 'isReloading' | 'empty'
> {
  columns: DvTableColumn[];
  rows: readonly Row[];
  /** What stands in a row: its `cells`, unless given. As long as it is the same function, rows that have not changed are not drawn anew. */
  cellsOf?: RowProps<Row>['cellsOf'];
  onTapCell?: RowProps<Row>['onTapCell'];
  /** The user can make columns wider or narrower, within these widths in design pixels. */
  resizable?: { min: number; max: number };
  /** Whether the first column stays when the others scroll to the side; true unless told otherwise. */
  isFirstFixed?: boolean;
  /** It stands on a page that scrolls: it is as high as its rows, and loads nothing. */
  onPage?: boolean;
  /** Every second row of a table on a page is grey. */
  striped?: boolean;
  class?: string;
}

const defaultWidth = 112;
const ownCells = (row: unknown) => (row as { cells: DvTableCell[] }).cells;

const sumOf = (widths: number[]) => widths.reduce((sum, width) => sum + width, 0);

/** A table that scrolls both ways; the titles and the first column stay. It loads itself, and further pages, like a list. */
export class DvTable<Row extends object> extends Component<Props<Row>> {
  private readonly table = createRef<HTMLDivElement>();
  /** As the user has set them. */
  private ownWidths: Record<number, number> = {};

  private get widths() {
    return this.props.columns.map(({ width = defaultWidth }, column) => this.ownWidths[column] ?? width);
  }

  private readonly tapCell = (row: Row, column: number) => this.props.onTapCell?.(row, column);

  /** Changes the widths of all cells at once, without drawing a row. */
  private readonly resize = (column: number, width: number) => {
    const { min, max } = this.props.resizable!;
    this.ownWidths[column] = Math.max(min, Math.min(max, width));
    for (const [name, value] of Object.entries(this.layout())) this.table.current!.style.setProperty(name, value);
  };

  /** Room that is left goes to the columns that the user has not touched. */
  private layout() {
    const { widths, ownWidths } = this;
    const touched = sumOf(Object.values(ownWidths));
    const untouched = sumOf(widths) - touched;
    const tracks = widths.map((width, i) =>
      i in ownWidths ? `${width / 100}rem` : `calc((100% - ${touched / 100}rem) * ${width / untouched})`,
    );
    return { '--columns': tracks.join(' '), '--first': tracks[0] ?? '', '--width': `${sumOf(widths) / 100}rem` };
  }

  override render(props: Props<Row>) {
    const {
      columns,
      rows,
      cellsOf = ownCells,
      onTapCell,
      resizable,
      isFirstFixed = true,
      onPage,
      striped,
      class: own = '',
      ...list
    } = props;
    const shared = { cellsOf, onTapCell: onTapCell && this.tapCell };
    const head = <TableHead columns={columns} onResize={resizable && this.resize} />;
    const looks = [style.table, isFirstFixed && style.fixed, onPage && style.onPage, striped && style.striped, own];
    return (
      <div ref={this.table} class={looks.filter(Boolean).join(' ')} style={this.layout()}>
        {onPage ? (
          <div>
            {head}
            <div role="list">
              {rows.map((row, i) => (
                <div key={i} role="listitem" class={style.row}>
                  <TableRow row={row} {...shared} />
                </div>
              ))}
            </div>
          </div>
        ) : (
          <LongTable<Row>
            {...list}
            rows={rows}
            row={TableRow}
            shared={{ ...shared, isFirstFixed, widths: this.widths.join(' ') }}
          >
            {rows.length > 0 && head}
          </LongTable>
        )}
      </div>
    );
  }
}
