/*
 * Shows one repair order as two tabs, its base information and its time line, below a head bar
 * with the controller's menu. Both tabs are handed the same repair object as context, so what one
 * of them writes into it can be read by the other.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { FixDetailController } from './FixDetailController';
import { FixInfoPage } from './FixInfoPage';

/**
 * In the order of the tab titles: index 0 is bundled with this page, index 1 is imported when its
 * loader is called.
 */
const parts = [() => ({ FixInfoPage }), () => import('./FixTimeLinePage')];

export const FixDetailPage = page(FixDetailController, ({ controller }) => {
  const { title, menu, actions, repair } = controller;
  const buttons = buttonsOf(controller, actions, undefined);
  return (
    <DvScaffold
      head={<DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}
      foot={buttons.length > 0 && <DvTabView buttons={buttons} />}
    >
      <DvTabBarPageView
        titles={[S.loaded.fix_base_info, S.loaded.time_axis]}
        page={(tab, shown) => <PartView key={tab} whole={controller} load={parts[tab]!} context={repair} shown={shown} />}
      />
    </DvScaffold>
  );
});
