import CNC from 'assets/images/product/pic_jinshu_yuanjiao_44.png';
import IMM from 'assets/images/product/pic_suliao_yuanjiao_44.png';
import ASSEMBLY from 'assets/images/product/pic_zuzhuang_yuanjiao_44.png';
import urgentIcon from 'assets/images/task/ic_jiaji_12.png';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import type { TaskModel } from '@/entity/task/TaskModel';
import { factLines } from '@/page_kit/record/factLines';
import { type Tag, taskTags } from '@/pages/dv/task/TaskListItem/taskTags';
import { S } from '@/resources/S';
import { goMaterialReceiveRecordPage } from '@/router/TaskDetailRoute';
import { goTaskDetailPage } from '@/router/TaskRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import type { DvTabButton } from '@/ui_kit/DvTabView/DvTabView';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import type { SelectTaskController } from './SelectTaskController';
import style from './SelectTask.module.css';

const noPicture = { IMM, CNC, ASSEMBLY };

/** How far the material of a task has been fetched. */
function materialTag({ materialReceiveState: state }: TaskModel): Tag {
  const { unclaimed_material, some_ling_liao_label, material_received } = S.loaded;
  if (state === '1' || state === '3') return { text: some_ling_liao_label, color: '#73d13d' };
  return state === '2' ? { text: material_received, color: '#bfbfbf' } : { text: unclaimed_material, color: '#faad14' };
}

/** What was made, what is defective and what has been reported. */
function Quantities({ row: { finishQty, defectiveQty, actInstockNum } }: { row: TaskModel }) {
  const { collection_defect_report, qualified_defective_report } = S.loaded;
  const isAssembly = AccountUtils.isAssembleMode();
  const good = isAssembly ? actInstockNum || '0' : Number(finishQty) - Number(defectiveQty);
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
  const { taskNo, taskStatus, materialReceiveState, hangUpReason } = row;
  const { check_material_record, detail_label, suspend_reason } = S.loaded;
  const buttons: DvTabButton[] = [];
  if (purpose.receiveType && materialReceiveState && materialReceiveState !== '0') {
    buttons.push({ text: check_material_record, onTap: () => void goMaterialReceiveRecordPage(taskNo, null) });
  }
  if (purpose.hasDetail) {
    const state = taskStatus === '3' ? 2 : taskStatus === '0' ? 0 : 1;
    buttons.push({ text: detail_label, onTap: () => void goTaskDetailPage(taskNo, true, state) });
  }
  const tags = purpose.receiveType ? [materialTag(row)] : taskTags(row);
  return (
    <DvCard
      title={AccountUtils.isImmMode() ? row.name : row.productName}
      picture={row.productPic}
      pictures={row.allProductPic}
      noPicture={noPicture[AccountUtils.getSystemType()]}
      tags={
        <span class={style.tags}>
          {row.urgent === '1' && !purpose.receiveType && <DvIcon of={urgentIcon} class={style.urgent} />}
          {tags.map((tag) => (
            <DvTagView key={tag.text} {...tag} />
          ))}
        </span>
      }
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
