/*
 * Draws one spot check: its card, the items below, the menu in the head bar and the finish button
 * at the foot. taskOf brings the loaded detail into the shape that the lists use, so both share
 * SpotCheckCard. The card waits for the task, while the view of the items is there from the start.
 * A check of more than one object gets a control on its card that opens the parts.
 */
import down from 'assets/images/common/down.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { SpotCheckDetailEntity } from '@/entity/check/SpotCheckDetailEntity';
import type { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { listed } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { SpotCheckCard } from '../SpotCheckCard';
import { SpotCheckController } from './SpotCheckController';
import style from './SpotCheckPage.module.css';

/** A check as its card in the lists: one of several machines has all their names, and no picture. */
function taskOf({ objects, ...task }: SpotCheckDetailEntity): SpotCheckTaskEntity {
  const all = objects ?? [];
  const [first] = all;
  // One object gives its own pictures; with none or several, only is undefined and the picture
  // becomes null.
  const only = all.length === 1 ? first : undefined;
  // The spread stands first, so the fields below win over those of the same name in the task. A
  // missing number turns into an empty list and leaves no gap: A1, null and B2 become 'A1,B2'.
  return {
    ...task,
    name: listed(all.map(({ name }) => name)),
    number: all.flatMap(({ number }) => number || []).join(),
    picture: only?.picture ?? null,
    pictures: only?.pictures,
  };
}

/** One spot check with its items. */
export const SpotCheckPage = page(SpotCheckController, ({ controller }) => {
  // menu and foot are getters, worked out anew at each drawing. openParts is an arrow function, so
  // it can be taken from the controller and used as a handler without losing its this.
  const { target, task, items, menu, foot, openParts } = controller;
  const { spot_check_detail, all } = S.loaded;
  return (
    <DvFormScaffold
      scrollsItself
      head={<DvHeadBar title={spot_check_detail} actions={<ActionMenu page={controller} actions={menu} />} />}
      buttons={buttonsOf(controller, foot, undefined)}
    >
      {task && (
        <SpotCheckCard showsProgress target={target} task={taskOf(task)}>
          {(task.objects?.length ?? 0) > 1 && (
            <DvInkWell class={style.parts} onTap={openParts}>
              {all}
              <DvIcon src={down} class={style.arrow} />
            </DvInkWell>
          )}
        </SpotCheckCard>
      )}
      <CheckItemsView items={items} />
    </DvFormScaffold>
  );
});
