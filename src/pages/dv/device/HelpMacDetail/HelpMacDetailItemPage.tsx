/*
 * Builds the page of one auxiliary machine, which is given when the page is made and not through
 * the route. The machine goes into a subclass of the controller, and that controller's record
 * supplies the detail to draw: a header with the latest records, a temperature chart where the
 * detail asks for one, and groups of parameters. Taps in the header go back to the controller,
 * which opens the full lists.
 */
import arrow from 'assets/images/common/right.svg';
import placeholder from 'assets/images/home/picture.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { HelpMacEntity } from '@/entity/auxiliary/HelpMacEntity';
import type { AuxiliaryInfoEntity, ItemDetailEntity } from '@/entity/auxiliary/ItemDetailEntity';
import { helpMacCondition } from '@/page_kit/record/helpMacCondition';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvChartLine } from '@/ui_kit/DvChartLine/DvChartLine';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvDivider } from '@/ui_kit/DvDivider/DvDivider';
import { DvExpandGroup } from '@/ui_kit/DvExpandGroup/DvExpandGroup';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { HelpMacDetailItemController, temperatureColors, temperatureLines } from './HelpMacDetailItemController';
import style from './HelpMacDetailItemPage.module.css';

interface LatestProps {
  title: string;
  /**
   * Both null and undefined are allowed, because the texts are read by optional chaining from info
   * that may itself be missing.
   */
  content: string | null | undefined;
  time: string | null | undefined;
  onTap: () => void;
}

/** The latest record of its kind; a tap leads to all of them. */
const Latest = ({ title, content, time, onTap }: LatestProps) => (
  <DvInkWell class={style.latest} onTap={onTap}>
    {title}
    <span class={style.record}>
      <span class={style.content}>{content}</span>
      <DvIcon src={arrow} class={style.arrow} />
      <span class={style.time}>{time}</span>
    </span>
  </DvInkWell>
);

interface Props {
  controller: HelpMacDetailItemController;
  detail: ItemDetailEntity;
}

function Header({ controller, detail }: Props) {
  const info = detail.auxiliaryEngineRecentInfo;
  // Also called when there is no recent info, then with undefined. It has to return an object even
  // so, since the result is taken apart at once.
  const { text, color } = helpMacCondition(info?.auxiliaryCondition);
  const { revise_record, alarm_record } = S.loaded;
  return (
    <header class={style.header}>
      <div class={style.frame}>
        <DvImage imgKey={info?.auxiliaries} placeholder={placeholder} fit="contain" width={115} height={115} />
      </div>
      <div class={style.facts}>
        <div class={style.name}>
          <h2>{info?.auxiliaryName}</h2>
          <DvTagView filled text={text} color={color} />
        </div>
        <DvDivider />
        <Latest
          title={revise_record}
          content={info?.theMostRecentChangeToRecord}
          time={info?.lastTimeRecordWasChanged}
          onTap={controller.onTapChangeRecord}
        />
        <Latest title={alarm_record} content={info?.lastAlert} time={info?.lastAlarmTime} onTap={controller.onTapAlarmRecord} />
      </div>
    </header>
  );
}

function Temperatures({ detail }: { detail: ItemDetailEntity }) {
  const { temp_record, unit, set_temp, actual_temperature } = S.loaded;
  // The legend names the set temperature first, whereas temperatureLines puts the actual one
  // first. Colour alone links the two, so it must come from temperatureColors in both places.
  return (
    <section class={style.temperatures}>
      <h3>{temp_record}</h3>
      <div class={style.legend}>
        <small>{unit}:°C</small>
        <i style={{ background: temperatureColors.set }} />
        {set_temp}
        <i style={{ background: temperatureColors.actual }} />
        {actual_temperature}
      </div>
      <DvChartLine label={temp_record} lines={temperatureLines(detail)} width={380} height={153} maxValue={100} grid={false} />
    </section>
  );
}

/**
 * Starts expanded, and without subterm shows its header alone. The index serves as key, so titles
 * may repeat or be missing within a group.
 */
const Parameters = ({ groupName, subterm }: AuxiliaryInfoEntity) => (
  <DvExpandGroup expanded arrow="left" header={groupName}>
    {subterm?.map(({ title, content }, i) => (
      <DvDetailsItemView key={i} title={title} value={content} />
    ))}
  </DvExpandGroup>
);

/**
 * showTemperatureLine alone decides on the chart: without it, temperatures that did arrive stay
 * hidden, and with it, missing ones give a chart whose lines have no points. Parameter groups do
 * not depend on the recent info and are drawn even when that is missing.
 */
const HelpMacDetailItem = ({ controller }: { controller: HelpMacDetailItemController }) => (
  <PulledRecordView record={controller.detail}>
    {(detail) => (
      <div class={style.detail}>
        <Header controller={controller} detail={detail} />
        {detail.auxiliaryEngineRecentInfo?.showTemperatureLine && <Temperatures detail={detail} />}
        {detail.auxiliaryInfo?.map((group, i) => (
          <Parameters key={i} {...group} />
        ))}
      </div>
    )}
  </PulledRecordView>
);

/** One auxiliary machine: its latest records, its temperatures and its parameters. */
export const HelpMacDetailItemPage = (auxiliary: HelpMacEntity) =>
  page(
    class extends HelpMacDetailItemController {
      /**
       * Taken from the enclosing call, so each call makes a new class and a new page, and two
       * machines do not share a controller class. The base class reads this field when it sends
       * its request or handles a tap, by which time it is set.
       */
      protected readonly auxiliary = auxiliary;
    },
    HelpMacDetailItem,
  );
