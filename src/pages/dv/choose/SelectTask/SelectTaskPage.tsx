/*
 * Draws the screen on which one or several tasks are chosen: a group of machine buttons, a choice
 * of days where the controller has one, and the lists of tasks, each row drawn by TaskCell. State
 * lives in the controller, and taps go back to it. The rows reach the controller through `shared`.
 */
import { page } from '@/core_kit/pages/page';
import { RecordListsView } from '@/page_kit/list/RecordListsView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectButton } from '@/ui_kit/DvSelectButton/DvSelectButton';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { SelectTaskController } from './SelectTaskController';
import { TaskCell } from './TaskCell';
import style from './SelectTask.module.css';

/**
 * One button at a time shows as chosen, the one whose titleId equals the controller's machineId.
 * An entry without an id passes null to showMachine.
 */
const Machines = ({ controller }: { controller: SelectTaskController }) => (
  <div role="radiogroup" aria-label={S.loaded.device} class={style.machines}>
    {controller.machines().map(({ title, titleId }) => (
      <DvSelectButton
        key={titleId}
        title={title ?? ''}
        value={titleId === controller.machineId}
        class={style.machine}
        onTap={() => controller.showMachine(titleId ?? null)}
      />
    ))}
  </div>
);

export const SelectTaskPage = page(SelectTaskController, ({ controller }) => {
  const { title, isMoreSelect, days, lists, ticks } = controller;
  // Where only one task is wanted, the head bar gets no button.
  const confirm = isMoreSelect && <DvHeadButton onTap={() => controller.confirm()}>{S.loaded.confirm}</DvHeadButton>;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={confirm} />}>
      <div class={style.page}>
        <RecordListsView lists={lists} row={TaskCell} shared={{ controller, ticked: ticks.chosen }}>
          {days && <DvSelectTag tags={days.tags} value={days.chosen} onChange={(tag) => void controller.chooseDays(tag)} />}
          <Machines controller={controller} />
        </RecordListsView>
      </div>
    </DvScaffold>
  );
});
