/*
 * Draws one tappable tile for each reason, in the order given. It remembers no choice: isChosen
 * and onTap leave that to the caller, so it serves a single choice as well as a multiple one.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import style from './ReasonGrid.module.css';

interface Props {
  /**
   * The ids are the keys of the tiles, so they should differ within a list.
   */
  reasons: GetAllTheReasonsForDowntimeEntity[];
  isChosen: (reason: GetAllTheReasonsForDowntimeEntity) => boolean;
  onTap: (reason: GetAllTheReasonsForDowntimeEntity) => void;
  class?: string;
}

/** Reasons for a stop, to choose from. */
export const ReasonGrid = ({ reasons, isChosen, onTap, class: own = '' }: Props) => (
  <div class={`${style.grid} ${own}`}>
    {reasons.map((reason) => (
      <DvInkWell key={reason.stopReasonId} aria-pressed={isChosen(reason)} class={style.reason} onTap={() => onTap(reason)}>
        {reason.stopReason}
      </DvInkWell>
    ))}
  </div>
);
