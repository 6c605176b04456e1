/*
 * Draws one call as a row: its facts, which open the details when tapped, and below them the
 * executors and the buttons for the next step. The row keeps no state of its own; taps call the
 * list controller, which asks the questions, sends the request and reloads. Finished calls show
 * their facts alone.
 */
import add from 'assets/images/common/ic_tianjia_16_blue.png';
import remark from 'assets/images/mac/ic_beizu_12_black.png';
import machine from 'assets/images/mac/ic_shebeibh_12_black.png';
import person from 'assets/images/moldTrial/ic_renyuan_12_black.png';
import time from 'assets/images/moldTrial/ic_time_12_black.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { CallListEntity } from '@/entity/call/CallListEntity';
import { S } from '@/resources/S';
import { goCallDetail } from '@/router/CallRoute';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvPermissionView } from '@/ui_kit/DvPermissionView/DvPermissionView';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import { CallTab, type CallListController } from './CallListController';
import { shortName } from './shortName';
import style from './CallRow.module.css';

interface Props {
  row: CallListEntity;
  list: CallListController;
  /** Whether the user may take the next step. */
  isPermitted: boolean;
}

/**
 * Counts by the ids but shows a name: with the ids '3,4' the text gets "(2)" and the badge holds
 * the last name, shortened. A single executor shows no number, and with none the add icon takes
 * the place of the badge.
 */
function Executors({ row, list }: Omit<Props, 'isPermitted'>) {
  const { executor_text, choose_executor } = S.loaded;
  const names = row.executorName?.split(',') ?? [];
  // The test comes first because splitting an empty text gives one empty part, which would count
  // as an executor.
  const count = row.executorId ? row.executorId.split(',').length : 0;
  return (
    <DvInkWell guarded class={style.executors} aria-label={choose_executor} onTap={() => void list.chooseExecutors(row)}>
      {executor_text}
      {count > 1 && `(${count})`}
      {count ? <span class={style.badge}>{shortName(names.at(-1) ?? '')}</span> : <DvIcon of={add} class={style.add} />}
    </DvInkWell>
  );
}

/**
 * Pending and processing have one button each. What follows is for confirming, where a call can be
 * sent back or confirmed; it would also serve finished calls, but CallRow leaves Steps out for
 * them.
 */
function Steps({ row, list }: Omit<Props, 'isPermitted'>) {
  const { start_hand, end_hand, return_back, confirm2 } = S.loaded;
  if (list.tab === CallTab.pending) return <DvSmallButton onTap={() => void list.start(row)}>{start_hand}</DvSmallButton>;
  if (list.tab === CallTab.processing) return <DvSmallButton onTap={() => void list.end(row)}>{end_hand}</DvSmallButton>;
  return (
    <>
      <DvSmallButton class={style.back} onTap={() => void list.sendBack(row)}>
        {return_back}
      </DvSmallButton>
      <DvSmallButton onTap={() => void list.confirm(row)}>{confirm2}</DvSmallButton>
    </>
  );
}

/**
 * isPermitted covers just the step buttons. The executors stand outside the permission view,
 * because choosing them is decided by the call's own hasPermission, which the list checks on the
 * tap.
 */
export const CallRow = ({ row, list, isPermitted }: Props) => (
  <div class={style.card}>
    <DvInkWell class={style.call} onTap={() => void goCallDetail(row.id)}>
      <strong class={style.title}>{row.callTypeName}</strong>
      <DvIconTagView icon={machine} text={row.machineName} />
      <DvIconTagView icon={time} text={row.dateTime} />
      <DvIconTagView icon={person} text={row.operator} />
      <DvIconTagView icon={remark} text={row.callNotes} />
    </DvInkWell>
    {list.tab !== CallTab.finished && (
      <div class={style.actions}>
        <Executors row={row} list={list} />
        <DvPermissionView hasPermission={isPermitted}>
          <div class={style.steps}>
            <Steps row={row} list={list} />
          </div>
        </DvPermissionView>
      </div>
    )}
  </div>
);
