import falls from 'assets/images/common/down.svg';
import rises from 'assets/images/common/up.svg';
import type { ComponentProps } from 'preact';
import { useRef } from 'preact/hooks';
import type { LmtReportEntity, ReportDataEntity } from '@/entity/report/LmtReportEntity';
import { DvTable } from '@/ui_kit/DvTable/DvTable';
import type { DvTableCell } from '@/ui_kit/DvTable/TableRow';
import { textWidth } from '@/ui_kit/textWidth';
import { hexToColor } from './hexToColor';

/** How the rows of a report are sorted, by the server. */
export interface Sorting {
  titleId: string;
  isDescending: boolean;
}

type TableProps = ComponentProps<typeof DvTable<ReportDataEntity>>;
interface Props extends Omit<TableProps, 'columns' | 'rows' | 'cellsOf'> {
  report: LmtReportEntity | null;
  sorting?: Sorting;
  /** Lets the user sort by the columns that the server can sort. */
  onSort?: (sorting: Sorting) => void;
}

const cellsOf = ({ data }: ReportDataEntity): DvTableCell[] =>
  (data ?? []).map(({ value, color }) => ({ text: value, color: hexToColor(color) }));
const namedCellsOf = (row: ReportDataEntity) => [{ text: row.name }, ...cellsOf(row)];

/** So many rows tell how wide the columns have to be. */
const samples = 30;

/** As wide as the texts of a column need, within bounds: a longer one wraps. */
function widthsOf(titles: string[], rows: ReportDataEntity[], cells: typeof cellsOf) {
  const step = Math.ceil(rows.length / samples);
  const some = rows.filter((_, i) => i % step === 0);
  const texts = [titles.map((title) => `${title}__`), ...some.map((row) => cells(row).map(({ text }) => text ?? ''))];
  return titles.map((_, column) => {
    const widest = Math.max(...texts.map((row) => textWidth(row[column] ?? '', 13)));
    return Math.max(64, Math.min(144, Math.ceil(widest * 1.05) + 16));
  });
}

/** A table as the server lays it out. */
export function LmtTable({ report, sorting, onSort, ...list }: Props) {
  const head = report?.reportCate ?? [];
  const rows = report?.reportData ?? [];
  const hasNames = rows.every(({ data }) => head.length > (data?.length ?? 0)); // a single row may lack its last cells
  const cells = hasNames ? namedCellsOf : cellsOf;
  const titles = head.map(({ title }) => title ?? '');
  // Further pages, or another order, don't move the columns.
  const known = useRef<{ titles: string; widths: number[] }>(undefined);
  if (rows.length && known.current?.titles !== titles.join()) {
    known.current = { titles: titles.join(), widths: widthsOf(titles, rows, cells) };
  }
  const columns = head.map(({ title, titleId }, i) => {
    const column = { title, width: known.current?.widths[i] };
    if (!onSort || !titleId || titleId === '-1') return column;
    const isSorted = titleId === sorting?.titleId;
    const isDescending = isSorted && sorting.isDescending;
    return {
      ...column,
      icon: isSorted ? (isDescending ? falls : rises) : undefined,
      onTap: () => onSort({ titleId, isDescending: !isDescending }),
    };
  });
  return <DvTable<ReportDataEntity> {...list} columns={columns} rows={rows} cellsOf={cells} />;
}
