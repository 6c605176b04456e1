import { Component, createRef, type ComponentProps } from 'preact';
import { DvSelfLoadingList } from '../DvRefreshList/DvSelfLoadingList';
import { TableHead, type DvTableColumn } from './TableHead';
import { TableRow, type DvTableRow, type RowProps } from './TableRow';
import style from './DvTable.module.css';

interface Props<Row extends DvTableRow> extends Pick<
  ComponentProps<typeof DvSelfLoadingList>,
  'onRefresh' | 'onLoad' | 'hasMore'
> {
  columns: DvTableColumn[];
  rows: Row[];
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

/** A table that scrolls both ways; the titles and the first column stay. It loads itself, and further pages, like a list. */
export class DvTable<Row extends DvTableRow> extends Component<Props<Row>> {
  private readonly table = createRef<HTMLDivElement>();
  /** As the user has set them. */
  private widths: Record<number, number> = {};

  private readonly tapCell = (row: Row, column: number) => this.props.onTapCell?.(row, column);

  /** Changes the widths of all cells at once, without drawing a row. */
  private readonly resize = (column: number, width: number) => {
    const { min, max } = this.props.resizable!;
    this.widths[column] = Math.max(min, Math.min(max, width));
    for (const [name, value] of Object.entries(this.layout())) this.table.current!.style.setProperty(name, value);
  };

  private layout() {
    const { columns } = this.props;
    const widths = columns.map(({ width = defaultWidth }, column) => this.widths[column] ?? width);
    return {
      // Room that is left goes to the columns that the user has not touched.
      '--columns': widths.map((width, i) => `minmax(${width / 100}rem, ${i in this.widths ? 0 : width}fr)`).join(' '),
      '--width': `${widths.reduce((sum, width) => sum + width, 0) / 100}rem`,
    };
  }

  override render(props: Props<Row>) {
    const { columns, rows, onTapCell, resizable, isFirstFixed = true, onPage, striped, class: own = '', ...list } = props;
    const shared = {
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
            {rows.map((row, i) => (
              <TableRow key={i} row={row} {...shared} />
            ))}
          </div>
        ) : (
          <DvSelfLoadingList {...list} rows={rows} row={TableRow} shared={shared}>
            {rows.length > 0 && head}
          </DvSelfLoadingList>
        )}
      </div>
    );
  }
}
