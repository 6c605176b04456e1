import shuffle from 'assets/images/plan/ic_shuffle_16.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { TasksController } from './TasksController';
import style from './Arrangement.module.css';

/** Says in which order the tasks stand, and arranges them in another way. */
export function Arrangement({ controller }: { controller: TasksController<any> }) {
  const { task_hint_text, show_mold_now, show_product_now, list_show_mode_task, show_with_work_center } = S.loaded;
  const names = [show_mold_now, show_product_now, list_show_mode_task, show_with_work_center];
  return (
    <DvInkWell class={style.arrangement} onTap={() => controller.nextShowType()}>
      <span>{task_hint_text}</span>
      <span class={style.tag}>
        <DvIcon of={shuffle} class={style.icon} />
        {names[Number(controller.showType)]}
      </span>
    </DvInkWell>
  );
}
