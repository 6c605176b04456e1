/*
 * Draws the values that a CNC machine reports as a set of sections. The controller's record
 * supplies one info object; Info passes it whole to the head, the feed and the spindle, while the
 * lists of axes first go through axisValues, which filters, names and formats them. Texts are read
 * from S.loaded while drawing, not when the module loads.
 */
import type { ComponentChildren } from 'preact';
import { page } from '@/core_kit/pages/page';
import type { ParamInfoEntity } from '@/entity/device/ParamInfoEntity';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvDashboardProgressBar } from '@/ui_kit/DvDashboardProgressBar/DvDashboardProgressBar';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { ParamInfoController } from './ParamInfoController';
import { axisValues, format, numberOf } from './values';
import style from './ParamInfoPage.module.css';

interface Props {
  info: ParamInfoEntity;
}

/**
 * Frame shared by the feed, the spindle, the grids and the loads; without aside the header holds
 * the title alone.
 */
const Section = ({ title, aside, children }: { title: string; aside?: string; children: ComponentChildren }) => (
  <section class={style.section}>
    <header>
      <h2>{title}</h2>
      {aside}
    </header>
    {children}
  </section>
);

function Head({ info: { operationMode, currentKniveNo, productionQuantity } }: Props) {
  const { operate_mode_label, running_knife_label, production_qty_label } = S.loaded;
  // A null value leaves the bold part empty but keeps the name below it, so the head has its three
  // facts in any case.
  const fact = (name: string, value: string | null) => (
    <div class={style.fact}>
      <b>{value}</b>
      <span>{name}</span>
    </div>
  );
  return (
    <div class={style.head}>
      {fact(operate_mode_label, operationMode)}
      {fact(running_knife_label, currentKniveNo)}
      {fact(production_qty_label, productionQuantity)}
    </div>
  );
}

function Feed({ info: { fCurrentValue, fSetValue, fSettingRatio, feedRate } }: Props) {
  const texts = S.loaded;
  // numberOf gives 0 for null and for text that is no number, so the dial gets a finite value. The
  // fraction is cut off, not rounded: "87.9" becomes 87, on the dial as in its text.
  const rate = Math.trunc(numberOf(feedRate));
  // format gives '' for a missing value, so such a line keeps its label, and the rate its percent
  // sign too. Values that are there get one decimal: "1200" is shown as "1200.0".
  return (
    <Section title={texts.running_in_give_info}>
      <div class={style.feed}>
        <div>
          <p>{texts.running_in_give_speed_f}</p>
          <p>
            {texts.running_in_give_cur} {format(fCurrentValue, 1)}
          </p>
          <p>
            {texts.set_value} {format(fSetValue, 1)}
          </p>
          <p>
            {texts.running_in_give_rate} {format(fSettingRatio, 1)}%
          </p>
        </div>
        <DvDashboardProgressBar label={texts.feed_rate} value={rate} valueText={String(rate)} />
      </div>
    </Section>
  );
}

function Spindle({ info }: Props) {
  const texts = S.loaded;
  const power = Math.trunc(numberOf(info.spindlePower));
  // Keeps its fraction here, because the dial and its text shorten it differently: "99.6" gives 99
  // for the dial by trunc and "100" for the text by toFixed.
  const override = numberOf(info.spindleRate);
  // These go to the page as the server sends them, without format. The label is also the key of
  // its element, so the three labels should differ.
  const values = [
    [texts.running_in_give_cur, info.sCurrentValue],
    [texts.set_value, info.sSetValue],
    [texts.running_in_give_rate, info.sSettingRatio],
  ];
  // The temperature is rounded to a whole number, "41.6" to "42"; when it is missing, the label
  // and the unit remain.
  return (
    <Section
      title={texts.main_arbor_info_label}
      aside={`${texts.main_motor_temperature_label} ${format(info.sMotorTemperature)}°C`}
    >
      <div class={style.spindle}>
        <p>{texts.main_arbor_roll_speed_s}</p>
        <div class={style.three}>
          {values.map(([name, value]) => (
            <span key={name}>
              {name}
              <b>{value}</b>
            </span>
          ))}
        </div>
      </div>
      <div class={style.dials}>
        <DvDashboardProgressBar label={texts.spindle_override} value={Math.trunc(override)} valueText={override.toFixed()} />
        <DvDashboardProgressBar label={texts.main_motor_load_label} value={power} valueText={power.toFixed(1)} />
      </div>
    </Section>
  );
}

/**
 * Derived from axisValues, so that Grid and Loads follow when its result changes.
 */
type AxisValues = ReturnType<typeof axisValues>;

/**
 * Without values the whole section goes, title included, because Preact draws nothing for false.
 * The comparison with 0 is needed for that: a bare length of 0 would be printed as a digit.
 */
const Grid = ({ title, values, unit }: { title: string; values: AxisValues; unit?: string }) =>
  values.length > 0 && (
    <Section title={title}>
      <div class={style.grid}>
        {values.map(({ key, value }) => (
          <div key={key} class={`${style.fact} ${style.cell}`}>
            <b>
              {value}
              {unit}
            </b>
            <span>{key}</span>
          </div>
        ))}
      </div>
    </Section>
  );

/**
 * axisValues has already dropped entries without a value and formatted the others without
 * decimals, so Number gets plain digits here: "37.4" arrives as "37", and the bar and the text
 * beside it agree.
 */
const Loads = ({ values }: { values: AxisValues }) =>
  values.length > 0 && (
    <Section title={S.loaded.waiting_motor_load_table_label}>
      {values.map(({ key, value }) => (
        <div key={key} class={style.load}>
          <span>{key}</span>
          <DvHorizontalProgressBar label={key} class={style.bar} value={Number(value)} color="var(--active)" />
          <span>{value}%</span>
        </div>
      ))}
    </Section>
  );

const Info = ({ info }: Props) => {
  const { coordinates, temperature, load_label, absolute_coordinate_label, waiting_motor_temperature_label } = S.loaded;
  // Only coordinates ask for decimals: "12.5" for X becomes "12.500" under the key X1, while
  // temperatures and loads come as whole numbers. The word passed with each list is compared with
  // the server's names, so it has to be the one for that kind of value.
  return (
    <div class={style.info}>
      <Head info={info} />
      <Feed info={info} />
      <Spindle info={info} />
      <Grid title={absolute_coordinate_label} values={axisValues(info.coordinate, coordinates, 3)} />
      <Grid title={waiting_motor_temperature_label} values={axisValues(info.servoMotorTemperature, temperature)} unit="°C" />
      <Loads values={axisValues(info.servoLoad, load_label)} />
    </div>
  );
};

/** The values of a machine's controller, its spindle, its feed and its axes. */
export const ParamInfoPage = page(ParamInfoController, ({ controller }) => (
  <PulledRecordView record={controller.info}>{(info) => <Info info={info} />}</PulledRecordView>
));
