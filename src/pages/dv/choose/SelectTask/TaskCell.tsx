/*
 * Draws one task as a card, fitted to the purpose the user is choosing for. The purpose, read from
 * the controller, decides which tags, buttons and extra lines appear, while the row supplies their
 * contents. A tap on the card goes back to the controller, which also holds the ticks.
 */
import urgentIcon from 'assets/images/common/urgent.svg';
import stateIcon from 'assets/images/marks/state.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import type { TaskModel } from '@/entity/task/TaskModel';
import { differenceOf } from '@/page_kit/amount/decimals';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { factLines } from '@/page_kit/task/factLines';
import { progressTag } from '@/page_kit/task/progressTag';
import { isSuspended, stateOf, TaskStatus } from '@/page_kit/task/TaskStatus';
import { materialTag, stateTag, type Tag } from '@/page_kit/task/taskTags';
import { S } from '@/resources/S';
import { goMaterialReceiveRecordPage } from '@/router/TaskDetailRoute';
import { goTaskDetailPage } from '@/router/TaskRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import type { DvTabButton } from '@/ui_kit/DvTabView/DvTabView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { Purpose } from './purposes';
import type { SelectTaskController } from './SelectTaskController';
import style from './SelectTask.module.css';

/** How far the material of a task has been fetched. */
function fetchedTag({ materialReceiveState: state }: TaskModel): Tag {
  const { unclaimed_material, some_ling_liao_label, material_received } = S.loaded;
  // States '1' and '3' share one green tag; '2' gets the grey one.
  if (state === '1' || state === '3') return { text: some_ling_liao_label, color: '#73d13d' };
  if (state === '2') return { text: material_received, color: '#bfbfbf' };
  // The rest ends here, a missing state included. Only '0' is orange, so a task without a state
  // has the same text in green.
  return { text: unclaimed_material, color: state === '0' ? '#faad14' : '#73d13d' };
}

interface Tagged {
  row: TaskModel;
  purpose: Purpose;
}
/** How far the task has come. For some purposes it does not matter whether it is suspended. */
function Progress({ row, purpose }: Tagged) {
  const state = stateOf(row);
  // Has to come before the check for suspension: a suspended task must still show its progress for
  // these purposes.
  if (purpose.ignoresSuspension) {
    const { text, color } = progressTag(state);
    return <DvIconTagView icon={stateIcon} text={text} color={color} />;
  }
  if (isSuspended(row)) return <DvTagView filled text={S.loaded.suspended} color="#faad14" />;
  // A task without a state is shown as one in WAIT_CHECK.
  return <DvTagView {...stateTag(state ?? TaskStatus.WAIT_CHECK)} />;
}

/** What the line of the title ends with. */
function Tags({ row, purpose }: Tagged) {
  // Where material is concerned, the fetched tag stands alone: no urgent mark, material tag or
  // progress beside it.
  if (purpose.receiveType) return <DvTagView {...fetchedTag(row)} />;
  const material = materialTag(row);
  return (
    <span class={style.tags}>
      {row.urgent === '1' && <DvIcon src={urgentIcon} class={style.urgent} />}
      {material && <DvTagView {...material} />}
      <Progress row={row} purpose={purpose} />
    </span>
  );
}

/** What was made, what is defective and what has been reported. */
function Quantities({ row: { finishQty, defectiveQty, actInstockNum } }: { row: TaskModel }) {
  const { collection_defect_report, qualified_defective_report } = S.loaded;
  const isAssembly = AccountUtils.isAssembleMode();
  // In assembly mode the first and the last figure both come from actInstockNum: 40 with 2
  // defective reads "40 / 2 / 40". In other modes the first is worked out from finishQty and
  // defectiveQty.
  const good = isAssembly ? actInstockNum || '0' : differenceOf(finishQty, defectiveQty);
  return (
    <p class={style.quantities}>
      {isAssembly ? collection_defect_report : qualified_defective_report}
      {good} / <b>{defectiveQty || '0'}</b> / {actInstockNum ?? '0'}
    </p>
  );
}

interface Props {
  row: TaskModel;
  /** The state of the tasks that are listed. */
  tab: string;
  controller: SelectTaskController;
}

/** A task to choose. */
export function TaskCell({ row, tab, controller }: Props) {
  const { purpose, isMoreSelect, ticks } = controller;
  const { taskNo, materialReceiveState, hangUpReason } = row;
  const { check_material_record, detail_label, suspend_reason } = S.loaded;
  const buttons: DvTabButton[] = [];
  // A missing state becomes '' and so matches none of the three. Like '0', it gives no button to
  // the material records.
  if (purpose.receiveType && ['1', '2', '3'].includes(materialReceiveState ?? '')) {
    buttons.push({ text: check_material_record, onTap: () => void goMaterialReceiveRecordPage(taskNo, null) });
  }
  // No entry in `purposes` sets both receiveType and hasDetail, so a card has one button at most.
  // An entry with both would show them in this order.
  if (purpose.hasDetail) {
    buttons.push({ text: detail_label, onTap: () => void goTaskDetailPage(taskNo, true) });
  }
  // `ticked` is undefined, not false, when a single task is wanted: false stands for a card that
  // can be ticked but is not. Quantities appear under the tabs '2' and '3' only.
  return (
    <DvCard
      title={AccountUtils.isImmMode() ? row.name : row.productName}
      picture={row.productPic}
      pictures={row.allProductPic}
      noPicture={DefaultPicUtil.getDefaultProductPic()}
      tags={<Tags row={row} purpose={purpose} />}
      facts={factLines(row.taskListContent)}
      buttons={buttons}
      ticked={isMoreSelect ? ticks.has(row) : undefined}
      onTap={() => controller.tap(row)}
    >
      {(tab === '2' || tab === '3') && <Quantities row={row} />}
      {purpose.showsReason && hangUpReason && (
        <p class={style.reason}>
          {suspend_reason}: {hangUpReason}
        </p>
      )}
    </DvCard>
  );
}
