/*
 * Shows the machine list as a page of its own, under a head bar with the factory's name. Its
 * controller owns a HomeListController as a part and does for it what is needed outside the home
 * page: the first load and the answer to refresh events.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page, PageView } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { HomeListController } from '../HomeList/HomeListController';
import { HomeListPage } from '../HomeList/HomeListPage';

class MachinesController extends DvPageController {
  readonly machines = this.addPart(HomeListController);

  override onInit() {
    // Ends with the page through cancelToken; without it the listener would outlive the page.
    addEventListener('reloadHomeRefresh', () => void this.machines.resume(), { signal: this.cancelToken });
    void this.machines.reload();
  }
}

/** The machine list without the home shell around it, for whoever links to it alone. */
export const MachinesPage = page(MachinesController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={AccountUtils.getFactoryName() ?? ''} />}>
    <PageView page={HomeListPage} controller={controller.machines} />
  </DvScaffold>
));
