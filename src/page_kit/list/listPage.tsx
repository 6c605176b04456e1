/*
 * Builds the component for a page of records from its controller, a card for one record and two
 * optional parts. The controller's `foot` becomes a row of buttons, while `Top` goes into the list
 * view as its child and `Between` as a prop. `outer` then decides the frame: with it the parts
 * stand bare inside the surrounding page, without it a scaffold adds the head bar, the menu and
 * the way back.
 */
import type { ComponentType } from 'preact';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { type Page, page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { buttonsOf } from '../action/Action';
import { ActionMenu } from '../action/ActionMenu';
import type { ListController } from './ListController';
import { type Card, ListView } from './ListView';
import { OuterActions } from './OuterActions';

export type { CardProps } from './ListView';

/** A page of records; or a part of another page, where it has no head bar of its own. `Top` stays between filters and tabs, `Between` between tabs and records. */
export const listPage = <C extends ListController<any, any, any>>(
  Controller: Page<C>['Controller'],
  RowCard: Card<C>,
  Top?: ComponentType<{ controller: C }>,
  Between?: ComponentType<{ controller: C }>,
) =>
  page(Controller, ({ controller }) => {
    const { title, menu, outer } = controller;
    const buttons = buttonsOf(controller, controller.foot, undefined);
    // False, not an empty bar, when there are no buttons; Preact draws false as nothing.
    const foot = buttons.length > 0 && <DvTabView buttons={buttons} />;
    const view = (
      <ListView controller={controller} card={RowCard} between={Between && <Between controller={controller} />}>
        {Top && <Top controller={controller} />}
      </ListView>
    );
    // View and foot are the same in both frames. Here `title` and `menu` stay unused, and
    // `OuterActions` is given the controller instead.
    if (outer) {
      return (
        <>
          <OuterActions controller={controller} />
          {view}
          {foot}
        </>
      );
    }
    const actions = <ActionMenu page={controller} actions={menu} />;
    return (
      <DvScaffold head={<DvHeadBar title={title} actions={actions} onBack={NavigateNativeUtil.closeNativePage} />} foot={foot}>
        {view}
      </DvScaffold>
    );
  });
