import ASSEMBLY from 'assets/images/common/assembledPartPhoto.svg';
import CNC from 'assets/images/common/metalPartPhoto.svg';
import IMM from 'assets/images/common/plasticPartPhoto.svg';
import urgent from 'assets/images/common/urgent.svg';
import whiteASSEMBLY from 'assets/images/home/assembledPartWhite.svg';
import whiteCNC from 'assets/images/home/metalPartWhite.svg';
import whiteIMM from 'assets/images/home/plasticPartWhite.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { TaskModel } from '@/entity/task/TaskModel';
import { S } from '@/resources/S';
import { goTaskDetailPage } from '@/router/TaskRoute';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvImagePreviewPic } from '@/ui_kit/DvImagePreviewPic/DvImagePreviewPic';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { differenceOf } from '../amount/decimals';
import { TaskIconPath } from './TaskIconPath';
import { taskTags } from './taskTags';
import style from './TaskListItem.module.css';

const byTask = { IMM, CNC, ASSEMBLY };
const byProduct = { IMM: whiteIMM, CNC: whiteCNC, ASSEMBLY: whiteASSEMBLY };

interface Props {
  row: TaskModel;
  /** How the list is arranged: "0" by mould, "1" by product, "2" by task. */
  showType: string;
  /** The list in which the task stands: 0 all tasks, 1 waiting, 2 in production, 3 produced. */
  tab: number;
  /** The list is about one machine. */
  isHome?: boolean;
  /** Whether the task is ticked, where it can be. */
  ticked?: boolean;
  /** A tap on the title or its check box. */
  onTick?: () => void;
  /** Something was changed on the task's page. */
  refreshCell?: () => void;
  /** What parts it from the next one. */
  class?: string;
}

/** What was made, what is defective and what has been reported. */
function Quantities({ row: { finishQty, defectiveQty, defectiveNumShow, actInstockNum } }: Pick<Props, 'row'>) {
  const { collection_defect_report, qualified_defective_report } = S.loaded;
  const isAssembly = AccountUtils.isAssembleMode();
  const good = isAssembly ? finishQty || '0' : differenceOf(finishQty, defectiveQty);
  const defective = (AccountUtils.isCncMode() ? defectiveNumShow : defectiveQty) || '0';
  return (
    <p class={style.quantities}>
      {isAssembly ? collection_defect_report : qualified_defective_report}
      {good} / <b>{defective}</b> / {actInstockNum ?? '0'}
    </p>
  );
}

/** A task in a list. A tap opens its page. */
export function TaskListItem({ row, showType, tab, isHome = false, ticked, onTick, refreshCell, ...rest }: Props) {
  const { taskNo, productPic, allProductPic, taskListContent, hangUpReason } = row;
  const isImm = AccountUtils.isImmMode();
  const openDetail = async () => {
    if ((await goTaskDetailPage(taskNo, isHome, tab, isImm)) !== undefined) refreshCell?.();
  };
  const name = isImm ? row.name : row.productName;
  return (
    <div class={`${style.card} ${rest.class ?? ''}`}>
      <div class={style.head}>
        {onTick ? (
          <DvInkWell class={style.title} role="checkbox" aria-checked={ticked} onTap={onTick}>
            <DvCheckBox shape="square" value={ticked ?? false} />
            {name}
          </DvInkWell>
        ) : (
          <DvInkWell class={style.title} onTap={() => void openDetail()}>
            {name}
          </DvInkWell>
        )}
        {row.urgent === '1' && <DvIcon src={urgent} class={style.urgent} />}
        {taskTags(row).map((tag) => (
          <DvTagView key={tag.text} {...tag} />
        ))}
      </div>
      {(tab === 2 || tab === 3) && <Quantities row={row} />}
      <div class={style.content}>
        <DvImagePreviewPic
          imgKey={productPic}
          pictures={allProductPic}
          noPicture={(showType === '2' ? byTask : byProduct)[AccountUtils.getSystemType()]}
          class={style.picture}
        />
        <DvInkWell large class={style.facts} onTap={() => void openDetail()}>
          {taskListContent?.map(({ content, iconType }, index) => (
            <DvIconTagView key={index} icon={TaskIconPath.getTaskIconPath(iconType)} text={content} class={style.fact} />
          ))}
        </DvInkWell>
      </div>
      {hangUpReason && (
        <DvInkWell class={style.reason} onTap={() => void openDetail()}>
          {S.loaded.suspend_reason}: {hangUpReason}
        </DvInkWell>
      )}
    </div>
  );
}
