/*
 * Draws an optional headline figure and a single line chart from the `Summary` a table controller
 * works out.
 */
import { AboveTable } from '@/page_kit/list/AboveTable';
import { DvChartLine } from '@/ui_kit/DvChartLine/DvChartLine';
import { Headline } from '../Headline';
import type { Summary } from './TableController';

/** What a table is about. */
export const SummaryChart = ({ title, summary }: { title: string; summary: Summary }) => {
  // The number of points sets the look: 12 months are smoothed and leave `labelCount` unset, while
  // 31 days are smoothed and ask for 7 labels.
  const { figure, points, average, unit } = summary;
  return (
    <AboveTable>
      {figure && <Headline figures={[figure]} />}
      <DvChartLine
        label={title}
        lines={[{ color: '#40a9ff', points, average }]}
        width={414}
        height={190}
        maxValue={100}
        labelCount={points.length > 12 ? 7 : undefined}
        unit={unit}
        shade
        smooth={points.length > 7}
        dots={false}
      />
    </AboveTable>
  );
};
