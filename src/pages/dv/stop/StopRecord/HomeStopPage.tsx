/*
 * Draws the tab from one HomeStopController that all its parts share. The stop that goes on and
 * the timeline come from separate reads, each of which updates the page, so either may appear
 * before the other. Ending a stop is not handled here: the button passes the controller's endStop
 * to perform.
 */
import duration from 'assets/images/marks/duration.svg';
import person from 'assets/images/marks/person.svg';
import reason from 'assets/images/marks/reason.svg';
import { page } from '@/core_kit/pages/page';
import { perform } from '@/page_kit/action/Action';
import { ListView } from '@/page_kit/list/ListView';
import { OuterActions } from '@/page_kit/list/OuterActions';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import { DvRainbowBar } from '@/ui_kit/DvRainbowBar/DvRainbowBar';
import { HomeStopController } from './HomeStopController';
import { Screening } from './Screening';
import { stateTimeline } from './stateTimeline';
import { StopRow } from './StopRow';
import style from './HomeStopPage.module.css';

interface Props {
  controller: HomeStopController;
}

function OngoingStop({ controller }: Props) {
  // The assertion holds because the page draws this part only while ongoing is set; any other
  // place that uses it has to check that as well.
  const { specialStopDuration, startTime, stopReason, stopPerson } = controller.ongoing!;
  return (
    <section class={style.ongoing}>
      <div class={style.facts}>
        <strong class={style.stopped}>
          {S.loaded.already_stop_label} {specialStopDuration}
        </strong>
        <DvIconTagView icon={reason} text={stopReason} />
        <DvIconTagView icon={duration} text={startTime} />
        <DvIconTagView icon={person} text={stopPerson} />
      </div>
      <DvOutlineButton onTap={() => perform(controller, controller.endStop, undefined)}>
        {controller.endStop.text}
      </DvOutlineButton>
    </section>
  );
}

/**
 * Drawn even before the timeline is there, so the layout does not depend on the read.
 */
function Timeline({ controller }: Props) {
  // Without a timeline these are undefined: the bar gets an empty list, and general labels stand
  // in for the two times. If only startTime is known, say 08:00, the bar's label is '08:00 -> '
  // with nothing after the arrow.
  const { stateData, startTime, endTime } = controller.timeline ?? {};
  return (
    <section class={style.timeline}>
      <DvRainbowBar label={`${startTime ?? ''} -> ${endTime ?? ''}`} data={stateTimeline(stateData ?? [])} class={style.bar} />
      <div class={style.ends}>
        <span>{startTime ?? S.loaded.start_time_label}</span>
        <span>{endTime ?? S.loaded.end_time_label}</span>
      </div>
    </section>
  );
}

/** The tab of a machine's stops: the one that goes on, what the machine did, and the stops before. */
export const HomeStopPage = page(HomeStopController, ({ controller }) => (
  <>
    <OuterActions controller={controller} />
    {controller.ongoing && <OngoingStop controller={controller} />}
    <ListView controller={controller} card={StopRow}>
      <Timeline controller={controller} />
      <Screening controller={controller} />
    </ListView>
  </>
));
