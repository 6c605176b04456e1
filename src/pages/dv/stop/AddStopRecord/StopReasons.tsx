/*
 * Draws the part of the stop form where the reason is chosen. The list comes from the controller's
 * record, is narrowed by the search text and goes to the grid; typing and tapping call back into
 * the controller, which keeps both values and updates the page.
 */
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import { RecordView } from '@/page_kit/record/RecordView';
import { Tools } from '@/page_kit/Tools';
import { S } from '@/resources/S';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { ReasonGrid } from '../ReasonGrid';
import type { AddStopStartController } from './AddStopStartController';
import style from './StopReasons.module.css';

/**
 * An empty search lets each reason through. The filter only affects what is shown: a chosen reason
 * that the search hides stays chosen and is still sent.
 */
const isFound = (search: string, { stopReason }: GetAllTheReasonsForDowntimeEntity) =>
  !search || Tools.search(search, [stopReason]);

/** The reasons of the plant, to search and to choose from. */
export const StopReasons = ({ controller }: { controller: AddStopStartController }) => (
  <section class={style.reasons}>
    <h2 class={style.title}>
      <DvCaption required title={S.loaded.stop_reason} />
    </h2>
    <DvSearchBar value={controller.search} onChange={(search) => controller.searchFor(search)} />
    <RecordView record={controller.reasons}>
      {(reasons) => (
        <ReasonGrid
          class={style.grid}
          reasons={reasons.filter((reason) => isFound(controller.search, reason))}
          isChosen={(reason) => reason === controller.reason}
          onTap={(reason) => controller.chooseReason(reason)}
        />
      )}
    </RecordView>
  </section>
);
