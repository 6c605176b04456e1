/*
 * Shows the archive as a page with two tabs, the monitored machines or lines and the other
 * devices. Both tabs use the same list part; what sets them apart is the context from outerOf, in
 * which the list controller finds its archive. Leaving the page closes the native page around it.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ListTabs } from '@/page_kit/list/ListTabs';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { MachinesTab } from './MachineListController';
import { MachineListPart } from './MachineListPart';

class MachinesController extends ListTabs<MachinesTab> {
  /**
   * Has to stand before title and tabs, whose initialisers read it.
   */
  private readonly hasLines = AccountUtils.isAssembleMode();
  readonly title = this.hasLines ? S.loaded.product_lines_label : S.loaded.device_files_label;
  /**
   * The archive is what MachineListController goes by to choose rights, search and data; "as
   * const" keeps it the exact word instead of any string.
   */
  readonly tabs = [
    { archive: 'monitored' as const, title: this.hasLines ? S.loaded.product_line : S.loaded.monitor_device },
    { archive: 'other' as const, title: S.loaded.other_device },
  ];
}

/** The archive of all that works in the plant: machines or production lines, and what stands beside them. */
export const MachinesPage = page(MachinesController, ({ controller }) => {
  // The head bar takes its actions from the controller, as the lists have no head of their own
  // here.
  const { title, titles, shown, shownActions, show } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={shownActions} onBack={NavigateNativeUtil.closeNativePage} />}>
      <DvTabBarPageView
        titles={titles}
        value={shown}
        onChange={show}
        page={(tab, isShown) => (
          <PartView
            key={tab}
            whole={controller}
            load={() => ({ MachineListPart })}
            context={controller.outerOf(tab)}
            shown={isShown}
          />
        )}
      />
    </DvScaffold>
  );
});
