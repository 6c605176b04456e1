/*
 * Shows the task report: day tags on top, then the punctuality rates and the number of tasks in
 * each state. The controller holds the choices and does the arithmetic, and this page renders its
 * results again after each `update`. Tags and menu stay outside the record view, so they remain in
 * place whatever state the record is in. `Punctuality` is drawn with the data once the record has
 * it.
 */
import { page } from '@/core_kit/pages/page';
import type { TaskReport } from '@/entity/report/TaskReportEntities';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvChartLine } from '@/ui_kit/DvChartLine/DvChartLine';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvPieChart } from '@/ui_kit/DvPieChart/DvPieChart';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { DvTabBar } from '@/ui_kit/DvTabBar/DvTabBar';
import { Headline } from '../Headline';
import { periodText } from '../ReportController';
import { TaskReportController } from './TaskReportController';
import style from './TaskReportPage.module.css';

/**
 * Keeps one decimal at most: 87.26 becomes 872.6, is rounded to 873 and shows as '87.3%', while 90
 * stays '90%'.
 */
const percent = (rate: number) => `${Math.round(rate * 10) / 10}%`;

/** How many tasks there are in each state. */
function States({ states }: { states: TaskReport['taskState'] }) {
  const { wait_product, in_product, completed, task_report_label } = S.loaded;
  // Pie and legend are drawn from the same slices, so colours and order agree. A missing count is
  // shown as 0, and the labels serve as list keys, so they must differ from each other.
  const slices = [
    { label: wait_product, value: states?.toBeProduced ?? 0, color: '#faad14' },
    { label: in_product, value: states?.qtyProduction ?? 0, color: '#73d13d' },
    { label: completed, value: states?.completed ?? 0, color: '#b4baca' },
  ];
  return (
    <div class={style.states}>
      <DvPieChart label={task_report_label} slices={slices} radius={56} innerRadius={38} />
      <ul>
        {slices.map(({ label, value, color }) => (
          <li key={label}>
            <i style={{ background: color }} />
            {label}
            <b>{value}</b>
          </li>
        ))}
      </ul>
    </div>
  );
}

/**
 * One choice, start or end, governs the headline, the chart and the list of days; the task states
 * below do not depend on it.
 */
function Punctuality({ controller, report }: { controller: TaskReportController; report: TaskReport }) {
  const { on_time_end_rate_label, on_time_start_rate_label, unit } = S.loaded;
  // The order is tied to `chooseRate`, which takes place 1 for the start. Swapping the titles
  // alone would put each name over the other's figures.
  const titles = [on_time_end_rate_label, on_time_start_rate_label];
  const place = controller.isAboutStart ? 1 : 0;
  // Chart and list share these rates but round them differently: 87.26 is drawn as 87 and listed
  // as '87.3%'. The colour is judged on the unrounded value, so 39.96 reads '40%' and is still
  // coloured as below a limit of 40.
  const rates = controller.ratesOf(report);
  // May be undefined when the period has no statistics; the headline then shows a dash rather than
  // 0%.
  const average = controller.averageOf(report);
  return (
    <>
      <DvTabBar titles={titles} value={place} onChange={(next) => controller.chooseRate(next)} />
      <Headline
        figures={[{ label: titles[place]!, value: typeof average === 'number' ? percent(average) : '-' }]}
        period={periodText(controller.days)}
      />
      <div class={style.chart}>
        <DvChartLine
          label={titles[place]!}
          width={414}
          height={180}
          maxValue={100}
          labelCount={7}
          unit={`${unit}:%`}
          lines={[{ color: '#40a9ff', points: rates.map(({ date, value }) => ({ label: date, value: Math.round(value) })) }]}
          shade
          smooth={rates.length > 7}
          dots={false}
        />
      </div>
      <States states={report.taskState} />
      <ul class={style.rates}>
        {rates.map((rate) => (
          <li key={rate.date}>
            {rate.date}
            <b style={{ color: controller.colorOf(rate) }}>{percent(rate.value)}</b>
          </li>
        ))}
      </ul>
    </>
  );
}

export const TaskReportPage = page(TaskReportController, ({ controller }) => {
  // The record itself is the key of its view. Choosing other days puts a new object here, so
  // Preact mounts a fresh view instead of carrying over the state of the former one.
  const { days, menu, report } = controller;
  const actions = <ActionMenu page={controller} actions={menu} />;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.task_report_label} actions={actions} />}>
      <DvSelectTag tags={days.tags} value={days.chosen} onChange={(tag) => void controller.chooseDays(tag)} />
      <PulledRecordView key={report} record={report}>
        {(data) => (
          <div class={style.report}>
            <Punctuality controller={controller} report={data} />
          </div>
        )}
      </PulledRecordView>
    </DvScaffold>
  );
});
