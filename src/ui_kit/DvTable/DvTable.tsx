import { Component, createRef, type ComponentProps } from 'preact';
import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import { SeenColumns } from './SeenColumns';
import { type GroupLook, TableGroup } from './TableGroup';
import { TableHead, type DvTableColumn } from './TableHead';
import { type DvTableCell, type RowProps, TableRow } from './TableRow';
import style from './DvTable.module.css';

interface Props<Row> extends Pick<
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
/** So many rows of a long table are drawn at once. */
const groupSize = 8;

const ownCells = (row: unknown) => (row as { cells: DvTableCell[] }).cells;

const groupsOf = <Row,>(rows: readonly Row[]) =>
  Array.from({ length: Math.ceil(rows.length / groupSize) }, (_, i) => ({
    rows: rows.slice(i * groupSize, (i + 1) * groupSize),
  }));

const sumOf = (widths: number[]) => widths.reduce((sum, width) => sum + width, 0);

/** A table that scrolls both ways; the titles and the first column stay. It loads itself, and further pages, like a list. */
export class DvTable<Row> extends Component<Props<Row>> {
  private readonly table = createRef<HTMLDivElement>();
  /** As the user has set them. */
  private ownWidths: Record<number, number> = {};
  private readonly seenColumns = new SeenColumns(() => this.widths);

  override componentDidMount() {
    if (!this.props.onPage) this.table.current!.addEventListener('scroll', this.seenColumns.follow, true);
  }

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
    const shared = {
      cellsOf,
      onTapCell: onTapCell && this.tapCell,
      aligns: columns.map(({ align = 'center' }) => align).join(' '),
    };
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
          <DvSelfLoadingList<{ rows: readonly Row[] }, GroupLook<Row>>
            {...list}
            rows={groupsOf(rows)}
            groupSize={groupSize}
            row={TableGroup}
            shared={{ ...shared, isFirstFixed, widths: this.widths.join(' '), seenColumns: this.seenColumns }}
          >
            {rows.length > 0 && head}
          </DvSelfLoadingList>
        )}
      </div>
    );
  }
}
