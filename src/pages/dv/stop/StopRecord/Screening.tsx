import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { StopRecordController } from './StopRecordController';
import style from './Screening.module.css';

/** Says which of the stops are listed, and lets the user change that. */
export const Screening = ({ controller }: { controller: StopRecordController }) => (
  <div class={style.screening}>
    <span class={style.rule}>{controller.screeningText}</span>
    <DvInkWell guarded class={style.link} onTap={() => void controller.screen()}>
      {S.loaded.filter_setting}
    </DvInkWell>
  </div>
);
