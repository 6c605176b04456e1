/*
 * Lays out the report tab: the figures on top, the arrange buttons, then the monthly reports and
 * the other reports in separate grids. Both grids draw from the controller's lists and send drags
 * back to it. A failure takes the place of the lower grid only, and its retry runs onInit, which
 * loads reports and figures again.
 */
import { page } from '@/core_kit/pages/page';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DvDragGridView } from '@/ui_kit/DvDragGridView/DvDragGridView';
import { ArrangeButtons } from '../Arrange/ArrangeButtons';
import { ReportBanner, ReportCell } from './ReportCells';
import { ReportHomeController } from './ReportHomeController';
import { ReportHomeHead } from './ReportHomeHead';
import style from './ReportHomePage.module.css';

interface GridProps {
  controller: ReportHomeController;
  entries: ReportSortEntity[];
  /** A single report takes the whole width. */
  isAnalysis?: boolean;
}

const Grid = ({ controller, entries, isAnalysis }: GridProps) => {
  const { isEdit } = controller;
  // Hidden entries show only while arranging, so that they can be switched on again. The indices
  // of a drag then match those of entries, which move splices in place; outside arranging the
  // filter may shift them, and dragging is disabled.
  const shown = isEdit ? entries : entries.filter(({ enable }) => enable);
  // What counts is the shown tiles: of two monthly reports with one hidden, the other becomes a
  // banner in a single column.
  const columns = isAnalysis && shown.length < 2 ? 1 : 2;
  const Cell = columns === 1 ? ReportBanner : ReportCell;
  return (
    <DvDragGridView
      items={shown}
      itemKey={({ appId }) => appId}
      columns={columns}
      spacing={1}
      margin={isAnalysis ? 0 : 1}
      disabled={!isEdit}
      renderItem={(entry) => <Cell entry={entry} controller={controller} />}
      onReorder={(oldIndex, newIndex) => controller.move(entries, oldIndex, newIndex)}
    />
  );
};

export const ReportHomePage = page(ReportHomeController, ({ controller }) => {
  const { total, analysisEntries, reportEntries, failure } = controller;
  return (
    <div class={style.page}>
      <ReportHomeHead total={total} />
      <div class={style.bar}>
        <h2>{S.loaded.my_report_label}</h2>
        <ArrangeButtons controller={controller} />
      </div>
      {analysisEntries.length > 0 && <Grid controller={controller} entries={analysisEntries} isAnalysis />}
      {failure === undefined ? (
        <Grid controller={controller} entries={reportEntries} />
      ) : (
        <div class={style.failure}>
          <ListFailure reason={failure} onRetry={() => controller.onInit()} />
        </div>
      )}
    </div>
  );
});
