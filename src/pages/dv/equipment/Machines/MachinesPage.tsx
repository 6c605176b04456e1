import type { ComponentChild } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { MachinesTab } from './MachineListController';
import { MachineListPart } from './MachineListPart';

class MachinesController extends DvPageController {
  shown = 0;
  /** What the head bar shows for each tab. */
  readonly actions: ComponentChild[] = [];
  readonly tabs = (['monitored', 'other'] as const).map((archive, tab): MachinesTab => ({
    archive,
    setActions: (view) => {
      this.actions[tab] = view;
      this.update();
    },
  }));

  show(tab: number) {
    this.shown = tab;
    this.update();
  }
}

/** The archive of all that works in the plant: machines or production lines, and what stands beside them. */
export const MachinesPage = page(MachinesController, ({ controller }) => {
  const { shown, actions, tabs } = controller;
  const { product_lines_label, device_files_label, product_line, monitor_device, other_device } = S.loaded;
  const hasLines = AccountUtils.isAssembleMode();
  return (
    <DvScaffold
      head={
        <DvHeadBar
          title={hasLines ? product_lines_label : device_files_label}
          actions={actions[shown]}
          onBack={NavigateNativeUtil.closeNativePage}
        />
      }
    >
      <DvTabBarPageView
        titles={[hasLines ? product_line : monitor_device, other_device]}
        value={shown}
        onChange={(tab) => controller.show(tab)}
        page={(tab, isShown) => (
          <PartView key={tab} whole={controller} load={() => ({ MachineListPart })} context={tabs[tab]} shown={isShown} />
        )}
      />
    </DvScaffold>
  );
});
