/*
 * Asks why one stop happened and posts the answer. The reasons are looked up first; sendAnswer
 * then gets two steps, one that shows the bottom sheet and one that builds the request from what
 * the sheet gave back. The sheet's own close callback serves as onConfirm, so the chosen id and
 * the note are the result of the sheet.
 */
import howLong from 'assets/images/records/howLong.svg';
import why from 'assets/images/records/reason.svg';
import { useState } from 'preact/hooks';
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import type { StopRecordListEntity } from '@/entity/stop/StopEntities';
import { StopApi } from '@/network/api/StopApi';
import { sendAnswer } from '@/page_kit/action/sendAnswer';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '@/ui_kit/DvBottomSheet/DvBottomSheet';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { ReasonGrid } from '../ReasonGrid';
import style from './StopReasonFillDialog.module.css';

interface Said {
  reasonId: string;
  note: string | null;
}
interface Props {
  stop: StopRecordListEntity;
  reasons: GetAllTheReasonsForDowntimeEntity[];
  onConfirm: (said: Said) => void;
}

function StopReasonFillDialog({ stop, reasons, onConfirm }: Props) {
  // The stop is matched to a reason by its text, and of several with the same text the last one is
  // taken. The state holds the very object from the list, because the grid marks the chosen one by
  // identity. Without a match nothing is chosen.
  const [reason, choose] = useState(() => reasons.findLast(({ stopReason }) => stopReason === stop.reason));
  const [note, setNote] = useState(stop.comments ?? '');

  function confirm() {
    // An emptied note goes out as null, not as an empty text. A reason without an id is treated
    // like no reason: the toast asks for one and onConfirm is not called.
    if (reason?.stopReasonId) onConfirm({ reasonId: reason.stopReasonId, note: note || null });
    else DvToast.showNormal(S.loaded.please_choose_stop_reason);
  }

  return (
    <>
      <header class={style.title}>
        <h2>{S.loaded.reason_fill}</h2>
        <DvSmallButton onTap={confirm}>{S.loaded.confirm}</DvSmallButton>
      </header>
      <div class={style.facts}>
        <span>{stop.startTime}</span>
        <i class={style.dots}>····</i>
        <span>{stop.endTime}</span>
      </div>
      <div class={style.facts}>
        <DvIconTagView icon={howLong} text={stop.stopDuration} class={style.fact} />
        <DvIconTagView icon={why} text={reason?.stopReason ?? S.loaded.still_no_data} class={style.fact} />
      </div>
      <DvTextFiled class={style.note} hint={S.loaded.please_input_remark} value={note} onChange={setNote} />
      <h3 class={style.label}>{S.loaded.stop_reason}</h3>
      <ReasonGrid class={style.grid} reasons={reasons} isChosen={(one) => one === reason} onTap={choose} />
    </>
  );
}

/** Lets the user say why a machine stood still, and tells the server. */
export async function fillStopReason(page: DvPageController, stop: StopRecordListEntity) {
  // The reasons must be there before the sheet is built, since its first choice is worked out only
  // once, when it is first drawn.
  const reasons = await lookUp(page, StopApi.getAllTheReasonsForDowntime());
  if (!reasons) return undefined;
  return sendAnswer(
    (accept) =>
      showModalDvBottomSheet<Said>(
        (close) => <StopReasonFillDialog stop={stop} reasons={reasons.data ?? []} onConfirm={close} />,
        { label: S.loaded.reason_fill, accept },
      ),
    (said) => StopApi.fillOutTheReasonsForDowntime({ recordId: stop.stopId ?? '', ...said }).send(),
  );
}
