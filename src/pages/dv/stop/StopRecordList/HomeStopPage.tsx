/*
 * Lays out the stops tab of a machine's page. View reads everything from the controller: the
 * ongoing stop is shown only while there is one, and the period tags, the bar and the list follow.
 * The button for the stops entered by hand does not stand in the tab itself but is handed to the
 * surrounding page. Taps go back to the controller, whose updates bring the new data.
 */
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { useEffect } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import { DvRainbowBar } from '@/ui_kit/DvRainbowBar/DvRainbowBar';
import { HandStopsButton } from './HandStopsButton';
import { HomeStopController } from './HomeStopController';
import { PeriodTags } from './PeriodTags';
import { stateTimeline } from './stateTimeline';
import { StopRecordList } from './StopRecordList';
import style from './HomeStopPage.module.css';

interface Props {
  controller: HomeStopController;
}

function OngoingStop({ controller }: Props) {
  // The assertion relies on View, which draws this section only when ongoing is set. Used
  // elsewhere without that check, it would fail on null.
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
      <DvOutlineButton onTap={() => void controller.endStop()}>{S.loaded.stop_end_label}</DvOutlineButton>
    </section>
  );
}

function Timeline({ controller }: Props) {
  // The timeline is null until the first answer arrives. The bar then gets an empty list, and the
  // two ends show their general labels in place of times.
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

function View({ controller }: Props) {
  const { home, ongoing } = controller;
  // The empty list of dependencies makes this run once, after the tab is first drawn. What
  // setActions gives back is also what the effect gives back, so a function would be run as the
  // clean-up when the tab goes. The machine's id is read at the tap, not when the button is made.
  useEffect(() => home.setActions(<HandStopsButton onTap={() => controller.openHandStops(home.macId)} />), []);
  return (
    <div class={style.page}>
      {ongoing && <OngoingStop controller={controller} />}
      <PeriodTags controller={controller} />
      <Timeline controller={controller} />
      <StopRecordList controller={controller} />
    </div>
  );
}

/** The tab of a machine's stops: the one that goes on, what the machine did, and the stops before. */
export const HomeStopPage = { Controller: HomeStopController, View };
