/*
 * Draws the yearly effectiveness page: a head bar whose title opens the choice of type, a year
 * filter, and below them the record with a chart for each indicator, the average time and the stop
 * reasons. The controller holds all state; choosing a year or a type replaces its figures, and
 * since that record is also the key of PulledRecordView, the view is built afresh for it. Taps go
 * back to the controller, which opens the details.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { OeeIndicator } from '@/entity/report/OeeEntities';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvChartLine } from '@/ui_kit/DvChartLine/DvChartLine';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { numberIn } from '../lines';
import { OeeController } from './OeeController';
import style from './OeePage.module.css';

/**
 * The name comes from outside because the indicator itself only carries a cId, which the
 * controller translates.
 */
interface IndicatorProps {
  name: string;
  indicator: OeeIndicator;
  onTap: () => void;
}

const Indicator = ({ name, indicator: { avgValue, data }, onTap }: IndicatorProps) => {
  // Missing data gives an empty line, not an error. The curve is smoothed from eight points on: a
  // full year of 12 months is smooth, 7 months are drawn straight.
  const points = (data ?? []).map(({ month, value }) => ({ label: month, value: numberIn(value) }));
  return (
    <DvInkWell large guarded class={style.indicator} onTap={onTap}>
      <span class={style.caption}>
        {name}
        {avgValue && <b>{avgValue}%</b>}
      </span>
      <DvChartLine
        label={name}
        width={414}
        height={157}
        maxValue={100}
        tickCount={5}
        unit={`${S.loaded.unit}:%`}
        lines={[{ color: '#40a9ff80', points, average: true }]}
        shade
        smooth={points.length > 7}
        dots={false}
      />
    </DvInkWell>
  );
};

export const OeePage = page(OeeController, ({ controller }) => {
  // restart can be taken out of the controller because it is an arrow function bound to it;
  // chooseType is an ordinary method that uses this, so it must be called on controller.
  const { title, hasTypes, year, figures, stopReasons, restart } = controller;
  // While there are no reasons the whole section, its heading included, is left out.
  const reasons = stopReasons();
  return (
    <DvScaffold
      head={
        <DvHeadBar
          title={title}
          showDropIcon={hasTypes}
          onTapTitle={hasTypes ? (button) => void controller.chooseType(button) : undefined}
        />
      }
    >
      <PullDownMenu columns={[year.column(restart)]} />
      <PulledRecordView key={figures} record={figures}>
        {({ chartData, avgCycleTime }) => (
          <div class={style.figures}>
            {(chartData ?? []).map((indicator, i) => (
              <Indicator
                key={i}
                name={controller.nameOf(indicator)}
                indicator={indicator}
                onTap={() => controller.openIndicator(indicator)}
              />
            ))}
            <p class={style.caption}>
              {S.loaded.avg_time}
              <b>{avgCycleTime}</b>
            </p>
            {reasons.length > 0 && (
              <section class={style.reasons}>
                <h2>{S.loaded.stop_reason}</h2>
                {reasons.map((reason) => (
                  <DvInkWell key={reason.titleId} guarded class={style.reason} onTap={() => controller.openStopReason(reason)}>
                    {reason.title}
                  </DvInkWell>
                ))}
              </section>
            )}
          </div>
        )}
      </PulledRecordView>
    </DvScaffold>
  );
});
