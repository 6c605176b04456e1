/*
 * Renders the top of a task's page from a task of any of the three plant types, or from null. The
 * place text follows from which fields the task carries, while the label before the quantities
 * follows from the plant mode of the account. A suspended task shows the suspended tag instead of
 * its progress tag, so the two never stand side by side.
 */
import urgent from 'assets/images/common/urgent.svg';
import type { ComponentChildren } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import type { AssyHomeTaskDetailEntity, CncTaskDetailEntity, ImmTaskDetailEntity } from '@/entity/task/TaskDetailEntity';
import { S } from '@/resources/S';
import { DvImagePreviewPic } from '@/ui_kit/DvImagePreviewPic/DvImagePreviewPic';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { DefaultPicUtil } from '../record/DefaultPicUtil';
import { progressTag } from './progressTag';
import style from './TaskHead.module.css';

export type AnyTask = ImmTaskDetailEntity | CncTaskDetailEntity | AssyHomeTaskDetailEntity;

const orange = '#faad14';

/** The step of a CNC task, or the work centre of an assembly task. */
function placeOf(task: AnyTask | null) {
  // Blank parts are dropped before joining, so a missing type leaves just the procedure name,
  // without a stray " | ".
  if (task && 'procedureName' in task) return [task.processType, task.procedureName].filter((part) => part?.trim()).join(' | ');
  return task && 'workCenterName' in task ? task.workCenterName : '';
}

/** What a page about a task begins with: its state, its product and how much of it is made. */
export function TaskHead({ task, children }: { task: AnyTask | null; children?: ComponentChildren }) {
  const { suspended, qualified_plan_text, collected_plan_text } = S.loaded;
  // Without a task the frame still appears, with no tags and an empty quantity instead of a lone
  // slash. A task with nothing finished yet recorded and 500 planned reads " / 500", as null
  // becomes an empty text. The box for links exists only when children are passed.
  return (
    <section class={style.head}>
      <div class={style.line}>
        <span class={style.place}>{placeOf(task)}</span>
        {task?.urgent && <DvIcon src={urgent} class={style.urgent} />}
        {task?.isSuspended && <DvTagView filled text={suspended} color={orange} />}
        {task && !task.isSuspended && <DvTagView {...progressTag(task.state)} />}
      </div>
      <div class={style.product}>
        <DvImagePreviewPic
          imgKey={task?.productPic}
          pictures={task?.allProductPic}
          noPicture={DefaultPicUtil.getDefaultProductPic()}
          class={style.picture}
        />
        <div class={style.text}>
          <h2 class={style.name}>{task?.productName}</h2>
          <p class={style.made}>
            {AccountUtils.isAssembleMode() ? collected_plan_text : qualified_plan_text}
            <b>{task && `${task.finished ?? ''} / ${task.planned ?? ''}`}</b>
          </p>
        </div>
        {children && <div class={style.links}>{children}</div>}
      </div>
    </section>
  );
}
