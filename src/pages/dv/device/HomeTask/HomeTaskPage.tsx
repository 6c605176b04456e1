import shuffle from 'assets/images/plan/ic_shuffle_16.png';
import { useEffect } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvDivider } from '@/ui_kit/DvDivider/DvDivider';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { HomeTaskController, type TaskType } from './HomeTaskController';
import { TaskButtons, TaskMenu } from './TaskOperations';
import { rowsOf, TaskRow } from './TaskRow';
import style from './HomeTaskPage.module.css';

interface Props {
  controller: HomeTaskController;
}

/** Says in which order the tasks stand, and arranges them in another way. */
function Arrangement({ controller }: Props) {
  const { task_hint_text, show_mold_now, show_product_now, list_show_mode_task, show_with_work_center } = S.loaded;
  const names = [show_mold_now, show_product_now, list_show_mode_task, show_with_work_center];
  return (
    <DvInkWell class={style.arrangement} onTap={() => controller.nextShowType()}>
      <span>{task_hint_text}</span>
      <span class={style.tag}>
        <DvIcon of={shuffle} class={style.icon} />
        {names[Number(controller.state.showType)]}
      </span>
    </DvInkWell>
  );
}

function View({ controller }: Props) {
  useEffect(() => controller.home.setActions(<TaskMenu controller={controller} />), []);
  const { wait_product, in_product, produced } = S.loaded;
  const { taskType, showType, isLoading } = controller.state;
  return (
    <div class={style.page}>
      <DvSelectTag
        wrap
        tags={[wait_product, in_product, produced]}
        value={taskType - 1}
        onChange={(index) => controller.selectTaskType((index + 1) as TaskType)}
      />
      <DvDivider />
      <Arrangement controller={controller} />
      <DvRefreshList
        rows={rowsOf(controller.choice)}
        row={TaskRow}
        shared={{ controller: controller.choice, showType, taskType }}
        onRefresh={() => controller.onRefresh()}
        onLoad={controller.onLoadMore}
        hasMore={controller.hasMore}
        empty={isLoading && <i />}
      />
      <TaskButtons controller={controller} />
    </div>
  );
}

/** The tab of a machine's tasks, by their state. */
export const HomeTaskPage = { Controller: HomeTaskController, View };
