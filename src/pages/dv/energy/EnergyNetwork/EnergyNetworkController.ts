/*
 * Holds the network of a plant as one record, together with the tab through which it is seen.
 * Changing the tab only draws the same data differently, whereas coming back from another page
 * reads the network anew.
 */
import add from 'assets/images/partner/add.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { EnergyApi } from '@/network/api/EnergyApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { energyTabs } from './energyTabs';

/** All that measures or supplies energy in a plant. */
export class EnergyNetworkController extends DvPageController implements Acting {
  readonly rights = new Rights(this, 'energyManage');
  readonly network = new OneRecord(this, () => EnergyApi.getEnergyCategoryMenu());
  readonly tabs = energyTabs();
  /**
   * One of the objects in tabs and not a copy, because the page compares it with tabs[0] by
   * identity.
   */
  tab = this.tabs[0]!;
  readonly add: Action = { text: S.loaded.addMonitorDevice, icon: add, right: 'add', does: () => this.addNode() };

  private async addNode() {
    const kind = await DvDialog.showListDialog(this.tabs, { nameConvert: ({ title }) => title });
    // When no kind comes back from the dialog, nothing is opened.
    await kind?.item.add();
  }

  showTab(id: string) {
    // The id must belong to a tab, as the page reads the result without checking it.
    this.tab = this.tabs.find((tab) => tab.id === id)!;
    this.update();
  }

  /** Every page that opens from here may have changed something. */
  override didPopNext() {
    void this.reload();
  }
  reload() {
    return this.network.refresh();
  }
}
