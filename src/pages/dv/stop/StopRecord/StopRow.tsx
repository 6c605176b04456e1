/*
 * Draws one stop of the list as two separate tap areas. The first holds the facts and opens the
 * detail; the second has no content, only a label for screen readers, and starts the filling in of
 * the reason. Both hand the row to perform together with an action of the controller, so what a
 * tap does is settled there and not here. A missing reason is replaced by a text and gets a style
 * of its own.
 */
import duration from 'assets/images/marks/duration.svg';
import end from 'assets/images/marks/end.svg';
import reason from 'assets/images/marks/reason.svg';
import start from 'assets/images/marks/start.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { StopRecordController } from './StopRecordController';
import style from './StopRow.module.css';

/**
 * Keyed by statusId, not by the status text that the tag shows. A code that is not listed, or a
 * missing one, falls back to grey: '3' gives red, while '7' gives '#bfbfbf'.
 */
const colors: Record<string, string> = { '0': '#faad14', '3': '#ec403b' };

/** A stop. Its reason can be filled in by a tap on it, or near it. */
export const StopRow = ({ row, controller }: CardProps<StopRecordController>) => (
  <div class={style.row}>
    <DvInkWell class={style.stop} onTap={() => perform(controller, controller.detail, row)}>
      <span class={style.head}>
        <span class={style.machine}>{row.machineName}</span>
        {row.status && <DvTagView text={row.status} color={colors[row.statusId ?? ''] ?? '#bfbfbf'} />}
      </span>
      <DvIconTagView icon={start} text={row.startTime} />
      <DvIconTagView icon={end} text={row.endTime} />
      <DvIconTagView icon={reason} text={row.reason || S.loaded.reason_not_fill} class={row.reason ? '' : style.missing} />
      <DvIconTagView icon={duration} text={row.stopDuration} />
    </DvInkWell>
    <DvInkWell
      class={style.reason}
      aria-label={`${S.loaded.reason_fill} ${row.reason ?? ''}`}
      onTap={() => perform(controller, controller.fillReason, row)}
    />
  </div>
);
