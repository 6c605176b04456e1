import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { goCraftDataPage } from '@/router/TaskDetailRoute';

/** The documents that say how a machine or mould is checked or maintained; moulding plants have them. */
export class CheckDocuments {
  exist = false;
  private objectId?: string;

  constructor(
    private readonly page: DvPageController,
    private readonly moduleCode: string,
    private readonly idKey: 'macId' | 'moldId',
  ) {}

  private get question() {
    return { moduleCode: this.moduleCode, [this.idKey]: this.objectId };
  }

  /** Finds out whether there are any, once for each machine or mould. */
  async lookFor(objectId: string) {
    if (!AccountUtils.isImmMode() || objectId === this.objectId) return;
    this.objectId = objectId;
    const quiet = { showLoading: false, showErrorMsg: false };
    const { data } = await this.page.send(ProcessDataApi.getModuleProcessDataList(this.question), quiet);
    this.exist = Boolean(data?.length);
    this.page.update();
  }

  readonly open = () => void goCraftDataPage(this.question);
}
