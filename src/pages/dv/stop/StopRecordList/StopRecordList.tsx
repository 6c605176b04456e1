/*
 * Shows the line about the screening, the list itself and the button for adding a stop, all driven
 * by one controller. The revision serves as the list's key, so raising it from 0 to 1 makes Preact
 * drop the old list and mount a new one. The rows live in the controller's pages and not in the
 * list, and each row reaches the controller through the shared props.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import type { StopRecordListController } from './StopRecordListController';
import { StopRow } from './StopRow';
import style from './StopRecordList.module.css';

interface Props {
  controller: StopRecordListController;
}

/** The stops, what the user has chosen of them, and the button that adds one. */
export const StopRecordList = ({ controller }: Props) => (
  <>
    <div class={style.screening}>
      <span class={style.rule}>{controller.state.screeningText}</span>
      <DvInkWell guarded class={style.link} onTap={() => void controller.screen()}>
        {S.loaded.filter_setting}
      </DvInkWell>
    </div>
    <DvSelfLoadingList
      key={controller.revision}
      rows={controller.pages.rows}
      row={StopRow}
      shared={{ controller }}
      onRefresh={() => controller.onRefresh()}
      onLoad={controller.pages.loadMore}
      hasMore={controller.pages.hasMore}
    />
    <DvFloatingButton type="add" label={S.loaded.stop_entry} onTap={() => void controller.addStop()} />
  </>
);
