/*
 * Draws the list of main stations as rows of code, name and status under matching titles. Taps and
 * deletion are left to StationsController; listPage joins the controller, the row and the titles
 * into the page. The virtual station is drawn apart, as a plain item without columns.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { buttonsOf } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { hexToColor } from '@/page_kit/record/hexToColor';
import { S } from '@/resources/S';
import { DvCircleView } from '@/ui_kit/DvCircleView/DvCircleView';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { DvSwipeRow } from '@/ui_kit/DvSwipeRow/DvSwipeRow';
import { StationsController, virtualStation } from './StationsController';
import style from './StationsPage.module.css';

/**
 * Without a colour the result is dark grey, with one that hexToColor cannot read it is white.
 */
const colorOf = (text: string | null) => (text ? (hexToColor(text) ?? '#fff') : '#595959');

function StationRow({ row: station, controller }: CardProps<StationsController>) {
  const { stationId, stationCode, stationName, status, statusColor, pointColor } = station;
  const open = () => controller.tap(station);
  // Compares with the shared object itself, not with its values, and returns before the swipe row,
  // so this entry cannot be deleted.
  if (station === virtualStation) {
    return (
      <div class={style.virtual}>
        <DvSelectItemView title={S.loaded.dummy_station} onTap={open} />
      </div>
    );
  }
  // The swipe row takes a single action. One is passed to buttonsOf, so its first button is the
  // one for deletion, if there is any.
  return (
    <DvSwipeRow id={stationId} action={buttonsOf(controller, [controller.remove], station)[0]}>
      <DvInkWell class={style.row} onTap={open}>
        <span>{stationCode}</span>
        <span>{stationName}</span>
        <span style={{ color: colorOf(statusColor) }}>
          <DvCircleView color={colorOf(pointColor)} /> {status}
        </span>
      </DvInkWell>
    </DvSwipeRow>
  );
}

/**
 * Uses the same row style as StationRow and the same order of columns; a column added to one has
 * to be added to the other.
 */
function Titles() {
  const { main_station_code, main_station_name, status } = S.loaded;
  return (
    <div class={style.row}>
      <span>{main_station_code}</span>
      <span>{main_station_name}</span>
      <span>{status}</span>
    </div>
  );
}

export const StationsPage = listPage(StationsController, StationRow, Titles);
