import type { ComponentProps } from 'preact';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { DvTable } from '@/ui_kit/DvTable/DvTable';
import { hexToColor } from './hexToColor';

interface Props extends Omit<ComponentProps<typeof DvTable>, 'columns' | 'rows'> {
  report: LmtReportEntity | null;
}

/** A table as the server lays it out. */
export function LmtTable({ report, ...list }: Props) {
  const head = report?.reportCate ?? [];
  const rows = report?.reportData ?? [];
  const hasNames = head.length > (rows[0]?.data?.length ?? 0);
  return (
    <DvTable
      {...list}
      columns={head.map(({ title }) => ({ title }))}
      rows={rows.map(({ name, data }) => ({
        cells: [
          ...(hasNames ? [{ text: name }] : []),
          ...(data ?? []).map(({ value, color }) => ({ text: value, color: hexToColor(color) })),
        ],
      }))}
    />
  );
}
