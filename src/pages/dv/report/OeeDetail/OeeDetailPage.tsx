/*
 * Draws the detail report for a year or a month: a bar chart, then a table with a row for each
 * period. In both, a tap on a row's label opens an overlay with the shares of the shifts. Only in
 * a year does a tap on the value go on, through the controller's open, to that month. A changed
 * year makes the controller replace detail, whose identity is the key that rebuilds the record
 * view.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { page } from '@/core_kit/pages/page';
import type { OeeDetail, OeePeriod } from '@/entity/report/OeeEntities';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvChartBar } from '@/ui_kit/DvChartBar/DvChartBar';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvUnderlineButton } from '@/ui_kit/DvUnderlineButton/DvUnderlineButton';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { numberIn } from '../lines';
import { OeeDetailController } from './OeeDetailController';
import style from './OeeDetailPage.module.css';

/**
 * The day wins over the month: month '3' with day '14' is labelled '14', and with day null '3'.
 * Chart, rows and overlay share this, so their labels agree.
 */
const labelOf = ({ month, day }: { month: string | null; day: string | null }) => day ?? month ?? '';

/** What each shift had to do with a figure. */
function showShifts(period: OeePeriod) {
  const label = labelOf(period);
  // A period without shiftRate still opens the overlay, which then shows the empty view under the
  // heading.
  const shifts = period.shiftRate ?? [];
  // The label is used twice: as the visible heading and as the label of the overlay itself.
  void showOverlay(
    () => (
      <div class={style.shifts}>
        <h2>{label}</h2>
        {shifts.map(({ name, value }, i) => (
          <DvDetailsItemView key={i} title={name} value={value} />
        ))}
        {!shifts.length && <DvEmptyView />}
      </div>
    ),
    { label },
  );
}

const Chart = ({ title, chart }: { title: string; chart: OeeDetail['chartData'] }) => {
  const most = numberIn(chart?.maxValue);
  // A maximum of 40 fixes the top of the chart at 40, so that low bars stay readable. With 0, 100
  // or 120 the top is given as 100 and not fixed.
  const isMaxFixed = most > 0 && most < 100;
  const points = (chart?.data ?? []).map((one) => ({ label: labelOf(one), value: numberIn(one.value) }));
  return (
    <div class={style.chart}>
      <DvChartBar
        label={title}
        width={414}
        height={300}
        maxValue={isMaxFixed ? most : 100}
        isMaxFixed={isMaxFixed}
        unit={`${S.loaded.unit}:%`}
        barWidth={20}
        bars={[{ color: '#0a84ff', points }]}
      />
    </div>
  );
};

export const OeeDetailPage = page(OeeDetailController, ({ controller }) => {
  // This period is the heading's text for a month; inside the list the row's own period hides it,
  // and that one goes to showShifts and open.
  const { title, filters, detail, month, period, open, restart } = controller;
  // Decides the heading, the name of the first column and whether the values can be tapped, since
  // a day has no further level to open.
  const isMonth = month !== undefined;
  return (
    <DvScaffold head={<DvHeadBar title={title} />}>
      {filters.length > 0 && <PullDownMenu columns={filters.map((filter) => filter.column(restart))} />}
      <PulledRecordView key={detail} record={detail}>
        {({ chartData, listData }) => (
          <div class={style.detail}>
            {isMonth && <h2 class={style.period}>{period}</h2>}
            <Chart title={title} chart={chartData} />
            <div class={`${style.row} ${style.head}`}>
              <span>{isMonth ? S.loaded.date : S.loaded.month_label_2}</span>
              <span>{S.loaded.average_percentage}</span>
            </div>
            {(listData ?? []).map((period, i) => (
              <div key={i} class={style.row}>
                <DvUnderlineButton class={style.label} onTap={() => showShifts(period)}>
                  {labelOf(period)}
                </DvUnderlineButton>
                {isMonth ? (
                  <span>{period.avgValue}</span>
                ) : (
                  <DvInkWell guarded onTap={() => open(period)}>
                    {period.avgValue}
                  </DvInkWell>
                )}
              </div>
            ))}
            {!listData?.length && <DvEmptyView />}
          </div>
        )}
      </PulledRecordView>
    </DvScaffold>
  );
});
