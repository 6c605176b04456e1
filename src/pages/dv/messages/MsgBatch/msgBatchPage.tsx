/*
 * Builds the page shared by the message lists: the caller gives a controller and a card for its
 * rows, and gets a page with head bar, list and foot. Title, menu and foot are read from the
 * controller on each render, not once when the page is made.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { type Page, page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { type Card, ListView } from '@/page_kit/list/ListView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import type { MsgBatchController } from './MsgBatchController';

export const msgBatchPage = <C extends MsgBatchController<any, any>>(Controller: Page<C>['Controller'], RowCard: Card<C>) =>
  page(Controller, ({ controller }) => {
    const { title, menu, foot } = controller;
    const actions = <ActionMenu page={controller} actions={menu} />;
    // An empty foot gives false here, so no bar of buttons is drawn.
    return (
      <DvScaffold
        head={<DvHeadBar title={title} onBack={NavigateNativeUtil.closeNativePage} actions={actions} />}
        foot={foot.length > 0 && <DvTabView buttons={buttonsOf(controller, foot, undefined)} />}
      >
        <ListView controller={controller} card={RowCard} />
      </DvScaffold>
    );
  });
