/*
 * Fills the shared frame with the process parameters and the documents of a machine's task. The
 * documents part does not read the page's arguments itself: as an inner page it takes them from
 * `documentsOf`, which is handed over as `context`.
 */
import { S } from '@/resources/S';
import type { HomeCloudPanArgs } from '@/router/MachineRoute';
import { CloudPanFrame, cloudPanPage } from '../cloudPanFrame';
import type { OuterDocuments } from '../CraftData/CraftDataController';
import { CraftDataPage } from '../CraftData/CraftDataPage';
import { TaskProcessParamPage } from '../TaskProcessParam/TaskProcessParamPage';

/** What is known of how a machine makes its task. */
class HomeCloudPanController extends CloudPanFrame<HomeCloudPanArgs> {
  protected readonly parameters = {
    title: S.loaded.work_params_label,
    load: () => ({ TaskProcessParamPage }),
  };
  /**
   * The documents are looked up by `taskNo` alone or by module, product, machine and mould,
   * depending on the mode of the plant, so all of them are passed.
   */
  protected readonly documents = {
    title: S.loaded.document_management,
    load: () => ({ CraftDataPage }),
    context: {
      documentsOf: {
        moduleCode: 'Task',
        taskNo: this.getArgOrParams('taskNo'),
        productId: this.getArgOrParams('productId'),
        machineId: this.getArgOrParams('machineId'),
        mouldId: this.getArgOrParams('mouldId'),
      },
    } satisfies OuterDocuments,
  };
}

export const HomeCloudPanPage = cloudPanPage(HomeCloudPanController);
