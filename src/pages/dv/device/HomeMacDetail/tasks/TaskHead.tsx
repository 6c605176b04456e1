/*
 * Draws the head of a task: picture, name, cycle times, quantities, progress bar and expected
 * finish. The type of plant, asked anew at each drawing, decides which figures appear and in what
 * unit. Cycle and Made receive the whole task spread into props, and the percentages for the bar
 * come from progressOf.
 */
import assembledPart from 'assets/images/common/assembledPartPhoto.svg';
import metalPart from 'assets/images/common/metalPartPhoto.svg';
import plasticPart from 'assets/images/common/plasticPartPhoto.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { pictureClass } from '@/core_kit/pictureClass';
import { whenIdle } from '@/core_kit/whenIdle';
import type { TaskEntity } from '@/entity/device/HomeMacDetailEntity';
import { marks, titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { progressOf, secondToMin } from './taskFigures';
import { onTapSeeDetail } from './taskLinks';
import style from './TaskHead.module.css';

interface Props {
  task: TaskEntity;
  canSeeTask: boolean;
}

/**
 * The keys must match what getSystemType returns, since it is used directly to look up the
 * picture.
 */
const placeholders = { IMM: plasticPart, CNC: metalPart, ASSEMBLY: assembledPart };
// This runs once, when the module is loaded. The plant type is read inside the callback, so it is
// the one that holds at the idle moment.
whenIdle(() => void pictureClass(placeholders[AccountUtils.getSystemType()])); // drawn before the first machine is opened

function Cycle({ curCycleTime, standCycleTime }: TaskEntity) {
  const { standard_cycle, recycle_time_cur_std } = S.loaded;
  // The servers' seconds are turned into minutes for CNC plants, so "90" shows as 1.5 min.
  // Elsewhere the text is printed unchanged, with "s" behind it.
  const [show, unit] = AccountUtils.isCncMode() ? [secondToMin, 'min'] : [(seconds: string | null) => seconds, 's'];
  // An assembly plant shows just the standard cycle, so the label and the first figure have to
  // depend on the same flag.
  const hasCurrent = !AccountUtils.isAssembleMode();
  return (
    <p class={style.cycle}>
      <span>{hasCurrent ? recycle_time_cur_std : standard_cycle}</span>
      <span>
        {hasCurrent && (
          <>
            <b class={style.done}>{show(curCycleTime)}</b>
            {unit} /{' '}
          </>
        )}
        <b>{show(standCycleTime)}</b>
        {unit}
      </span>
    </p>
  );
}

/** What was made, beside what should have been made by now where the plant plans that. */
function Made({ finishQty, planShouldFinishQty, planWorkTime, actWorkTime }: TaskEntity) {
  const { actual_done, plan_need_do, plan_work_time, reality_work_time } = S.loaded;
  if (AccountUtils.isImmMode()) {
    return (
      <span>
        {titled(actual_done)}
        <b class={style.done}>{finishQty ?? '-'}</b>
      </span>
    );
  }
  // Labels and values are pairs in the same order, planned before actual; swapping one list alone
  // would mislabel the figures. CNC plants compare working times, assembly plants compare
  // quantities. A missing value becomes "-", so "100" and null show as "100/-".
  const [labels, values] = AccountUtils.isCncMode()
    ? [
        [plan_work_time, reality_work_time],
        [planWorkTime, actWorkTime],
      ]
    : [
        [plan_need_do, actual_done],
        [planShouldFinishQty, finishQty],
      ];
  return (
    <span>
      <i class={style.planned}>{labels[0]}</i>
      <i class={style.done}>/{labels[1]}</i>
      {marks().colon}
      <b>{values.map((value) => value ?? '-').join('/')}</b>
    </span>
  );
}

/** What is made, and how far it is. */
export function TaskHead({ task, canSeeTask }: Props) {
  // The list productPics may be empty, and the placeholder then takes over, but it must not be
  // null, because it is indexed directly.
  const { taskNo, productName, productPics, planQty, willFinishTime, willFinishLeftTime } = task;
  const { detail_label, plan_label, anticipated_finish_time, surplus_time } = S.loaded;
  // More can be made than was planned: 250 of 200 gives a value of 125, and the bar's maximum
  // grows from 100 to 125 with it. For moulding plants planned is undefined and counts as 0 there.
  const { value, planned } = progressOf(task);
  return (
    <section class={style.head}>
      <div class={style.product}>
        <DvImage
          imgKey={productPics[0]?.imgKey}
          placeholder={placeholders[AccountUtils.getSystemType()]}
          alt={productName || S.loaded.picture}
          class={style.picture}
          onTap={() => void FilePreviewUtil.previewImg(productPics)}
        />
        <div class={style.about}>
          <div class={style.title}>
            <h2 class={style.name}>{productName}</h2>
            {canSeeTask && productName && (
              <DvInkWell class={style.link} onTap={() => onTapSeeDetail(taskNo)}>
                {detail_label}
              </DvInkWell>
            )}
          </div>
          <Cycle {...task} />
        </div>
      </div>
      <p class={style.figures}>
        <Made {...task} />
        <span>
          {titled(plan_label)}
          <b>{planQty}</b>
        </span>
      </p>
      <DvHorizontalProgressBar
        label={S.loaded.completed}
        class={style.bar}
        value={value}
        secondValue={planned}
        maxValue={Math.max(100, value, planned ?? 0)}
      />
      <p class={style.figures}>
        <span>
          {titled(anticipated_finish_time)}
          <b>{willFinishTime}</b>
        </span>
        <span>
          {titled(surplus_time)}
          <b>{willFinishLeftTime}</b>
        </span>
      </p>
    </section>
  );
}
