/*
 * Draws the bar that moves between the pieces of a sheet, with buttons to delete and add one for
 * those who may edit. It holds no state: place comes from the controller and moves only when the
 * items have come, so the bar does not run ahead of the list below it.
 */
import plus from 'assets/images/common/add.svg';
import minus from 'assets/images/common/remove.svg';
import noMinus from 'assets/images/common/removeDisabled.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvLeafBar } from '@/ui_kit/DvLeafBar/DvLeafBar';
import type { InspectionSheetController } from './InspectionSheetController';
import style from './PieceBar.module.css';

/** Leads from one piece that is inspected to the next. There can be more, and fewer, but always one. */
export function PieceBar({ controller }: { controller: InspectionSheetController }) {
  const { pieces, place, canEdit, showPiece, addPiece, deletePiece } = controller;
  const { position_of_send_check, total_qty_of_send_check, delete: remove, add_now } = S.loaded;
  // The last piece cannot be deleted. Without a sheet the count is 0, which disables the button
  // too. Places count from 0 and the text from 1: place 1 of 3 pieces reads as 2 of 3.
  const isOnly = pieces.length < 2;
  return (
    <DvLeafBar count={pieces.length} value={place} onChange={(next) => void controller.once(() => showPiece(next))}>
      <span class={style.middle}>
        {canEdit && (
          <DvInkWell guarded aria-label={remove} disabled={isOnly} class={style.button} onTap={deletePiece}>
            <DvIcon src={isOnly ? noMinus : minus} />
          </DvInkWell>
        )}
        <span>
          {position_of_send_check.replace('%s', String(place + 1))}
          {' / '}
          {total_qty_of_send_check.replace('%s', String(pieces.length))}
        </span>
        {canEdit && (
          <DvInkWell guarded aria-label={add_now} class={style.button} onTap={addPiece}>
            <DvIcon src={plus} />
          </DvInkWell>
        )}
      </span>
    </DvLeafBar>
  );
}
