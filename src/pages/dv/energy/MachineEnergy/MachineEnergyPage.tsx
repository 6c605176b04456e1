/*
 * Draws the energy record of one machine in three sections: two pie charts of shares, a chart and
 * table by day, and a list of totals. `RecordView` hands the record that the controller has read
 * to `Ratios`, `Days` and `Figures`, which keep no state of their own. Values arrive as text:
 * `numberOf` turns them into numbers for the charts, while the text beside them is shown as it
 * came.
 */
import { real } from '@/core_kit/json/entity';
import { page } from '@/core_kit/pages/page';
import type { EnergyConsumptionEntity } from '@/entity/energy/EnergyConsumptionEntity';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvChartBar } from '@/ui_kit/DvChartBar/DvChartBar';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvPieChart } from '@/ui_kit/DvPieChart/DvPieChart';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTable } from '@/ui_kit/DvTable/DvTable';
import { MachineEnergyController } from './MachineEnergyController';
import style from './MachineEnergyPage.module.css';

/**
 * Shared by the pies, the bars and their legends, so that automatic running has the same colour in
 * each of them.
 */
const colors = { heating: '#0a84ff', drive: '#3a559b', auto: '#34c759', other: '#ff9f0a' };

/** What is no number counts as none in a chart, and shows as it came. */
const numberOf = (text: string | null) => real.read(text) ?? 0;

const Mark = ({ color, text }: { color: string; text: string }) => (
  <span class={style.mark}>
    <i style={{ background: color }} />
    {text}
  </span>
);

interface RatioProps {
  title: string;
  /**
   * The label also serves as the key of its line, so the labels within one pie must differ.
   */
  shares: [label: string, ratio: string | null, color: string][];
}

/**
 * Each ratio is used twice: as a number for its slice and as text below the pie. With null the
 * slice is 0 and the text '0%'; with '--' the slice is 0 as well, but the text reads '--%'.
 */
const Ratio = ({ title, shares }: RatioProps) => (
  <div class={style.ratio}>
    {title}
    <DvPieChart label={title} slices={shares.map(([label, ratio, color]) => ({ label, color, value: numberOf(ratio) }))} />
    {shares.map(([label, ratio, color]) => (
      <div key={label} class={style.share}>
        <Mark color={color} text={label} />
        {`${ratio ?? '0'}%`}
      </div>
    ))}
  </div>
);

/**
 * The second pie uses the same two colours as the bars in `Days`, which show the same split by
 * day.
 */
function Ratios({ energy }: { energy: EnergyConsumptionEntity }) {
  const t = S.loaded;
  return (
    <div class={style.ratios}>
      <Ratio
        title={t.electric_driving_ratio_label}
        shares={[
          [t.electrothermal_label, energy.heatEnergyRatio, colors.heating],
          [t.drive_label, energy.driveEnergyRatio, colors.drive],
        ]}
      />
      <Ratio
        title={t.auto_no_ratio_label}
        shares={[
          [t.auto_label, energy.autoEnergyRatio, colors.auto],
          [t.no_auto_label, energy.noAutoEnergyRatio, colors.other],
        ]}
      />
    </div>
  );
}

/**
 * Without any days the chart and its legend are left out, but the table keeps its headings.
 */
function Days({ energy }: { energy: EnergyConsumptionEntity }) {
  const { energy_past_seven_days_label, date, auto_label, no_auto_label } = S.loaded;
  const days = energy.sevenDayData ?? [];
  // Makes one series of bars. Both series run over the same `days`, so their points match by
  // position, and a day without a value still takes its place with 0.
  const pointsOf = (value: 'autoValue' | 'noAutoValue') =>
    days.map((one) => ({ label: one.day ?? '', value: numberOf(one[value]) }));
  return (
    <>
      {days.length > 0 && (
        <div class={style.chart}>
          <div class={style.legend}>
            <Mark color={colors.auto} text={auto_label} />
            <Mark color={colors.other} text={no_auto_label} />
          </div>
          <DvChartBar
            label={energy_past_seven_days_label}
            width={414}
            height={212}
            maxValue={100}
            bars={[
              { color: colors.auto, points: pointsOf('autoValue') },
              { color: colors.other, points: pointsOf('noAutoValue') },
            ]}
          />
        </div>
      )}
      <DvTable
        onPage
        isFirstFixed={false}
        striped
        columns={[{ title: date }, { title: auto_label }, { title: no_auto_label }]}
        rows={days.map(({ day, autoValue, noAutoValue }) => ({
          cells: [{ text: day }, { text: autoValue }, { text: noAutoValue }],
        }))}
      />
    </>
  );
}

/**
 * The names are the keys of the list, so no two may be equal. A value of null leaves the figure
 * blank, unlike the ratios, which fall back to '0'.
 */
function Figures({ energy }: { energy: EnergyConsumptionEntity }) {
  const t = S.loaded;
  const figures: [string, string | null][] = [
    [t.driving_energy_label, energy.driveEnergy],
    [t.electric_heating_label, energy.heatEnergy],
    [t.standby_energy_label, energy.standyEnergy],
    [t.auto_energy_label, energy.autoEnergy],
    [t.product_energy_label, energy.productEnergy],
    [t.unit_energy_label, energy.specificEnergyConsumption],
  ];
  return (
    <div class={style.figures}>
      {figures.map(([name, value]) => (
        <div key={name}>
          <Mark color={colors.heating} text={name} />
          <b>{value}</b>
        </div>
      ))}
    </div>
  );
}

/** What a machine uses its energy for: as shares, day by day and in total. */
export const MachineEnergyPage = page(MachineEnergyController, ({ controller }) => {
  // The labels are read at each drawing. The function inside `RecordView` receives the record, so
  // the sections need no check for a missing one.
  const { energy_consumption_label, energy_comparison_label, energy_past_seven_days_label, energy_details_label } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={energy_consumption_label} />}>
      <RecordView record={controller.energy}>
        {(energy) => (
          <>
            <h2 class={style.title}>{energy_comparison_label}</h2>
            <Ratios energy={energy} />
            <h2 class={style.title}>{energy_past_seven_days_label}</h2>
            <Days energy={energy} />
            <h2 class={style.title}>{energy_details_label}</h2>
            <Figures energy={energy} />
          </>
        )}
      </RecordView>
    </DvScaffold>
  );
});
