/*
 * Puts together the page of one task: a head, the process cards in assembly plants, and the groups
 * of information. A task without a taskNo stands for a machine without work; it gets NoTaskHead,
 * but its groups are still drawn.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DrawnLater } from '@/core_kit/DrawnLater';
import type { GroupEntity, TaskEntity } from '@/entity/device/HomeMacDetailEntity';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { InfoGroup } from './InfoGroup';
import { NoTaskHead } from './NoTaskHead';
import { ProcessCards } from './ProcessCards';
import { TaskHead } from './TaskHead';

interface Props {
  controller: HomeMacDetailController;
  task: TaskEntity;
}

/** All about one task in production; or that there is none, and what the machine tells all the same. */
export function TaskPage({ controller, task }: Props) {
  const { taskNo, processList, groups } = task;
  const draw = (group: GroupEntity, i: number) => <InfoGroup key={i} controller={controller} group={group} taskNo={taskNo} />;
  // While the controller has no rights, the link to the task's details stays hidden. The first
  // group is drawn at once and the others through DrawnLater, which starts afresh for another
  // taskNo.
  return (
    <>
      {taskNo ? (
        <TaskHead task={task} canSeeTask={Boolean(controller.rights?.granted.has('see'))} />
      ) : (
        <NoTaskHead controller={controller} />
      )}
      {AccountUtils.isAssembleMode() && processList?.length ? <ProcessCards steps={processList} taskNo={taskNo} /> : null}
      {groups?.slice(0, 1).map(draw)}
      <DrawnLater key={taskNo}>{groups?.slice(1).map(draw)}</DrawnLater>
    </>
  );
}
