/*
 * Gathers what a page about a machine's task needs: its title, the factory and the arguments that
 * tell the documents part whose documents to show. Whether the plant keeps machine parameters is
 * settled first, as the title and the check on opening depend on it.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { OuterPage } from '@/page_kit/list/ListController';
import { S } from '@/resources/S';
import type { HomeCloudPanArgs } from '@/router/MacDetailRoute';
import type { OuterDocuments } from '../CraftData/CraftDataController';

/** What is known of how a machine makes its task. */
export class HomeCloudPanController extends DvPageController<HomeCloudPanArgs> {
  /** Moulding plants keep the parameters of their machines as well. */
  readonly hasParameters = AccountUtils.isImmMode();
  /**
   * Fields are set from top to bottom, so `hasParameters` has to stay above this one.
   */
  readonly title = this.hasParameters ? S.loaded.work_art_cloud_pan : S.loaded.document_management;
  readonly factoryId = AccountUtils.getFactoryId();
  readonly parameters: OuterPage = {};
  readonly documents: OuterDocuments = {
    documentsOf: {
      moduleCode: 'Task',
      taskNo: this.getArgOrParams('taskNo'),
      productId: this.getArgOrParams('productId'),
      machineId: this.getArgOrParams('machineId'),
      mouldId: this.getArgOrParams('mouldId'),
    },
  };

  override onInit() {
    // A missing factory matters only where parameters are kept. The toast does not close the page.
    if (this.hasParameters && !this.factoryId) DvToast.showError(S.loaded.company_info_error);
  }
}
