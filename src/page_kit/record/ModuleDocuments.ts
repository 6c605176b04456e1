import icon from 'assets/images/records/documents.svg';
import { AccountUtils } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { S } from '@/resources/S';
import { goCraftDataPage } from '@/router/TaskDetailRoute';
import type { Action } from '../action/Action';
import { Questions } from '../Questions';

type About = Partial<Record<'productId' | 'machineId' | 'mouldId' | 'taskNo', string | null>>;

/** The documents that the plant keeps for a kind of work, about a machine, a mould or a product. */
export class ModuleDocuments {
  exist = false;
  private about: About = {};
  private readonly questions: Questions;

  constructor(
    private readonly page: DvPageController,
    private readonly moduleCode: string,
    /** Most kinds have them only in moulding plants. */
    private readonly areEverywhere = false,
  ) {
    this.questions = new Questions(page);
  }

  /** Finds out whether there are any, once as long as it is about the same. */
  lookFor(about: About) {
    if (!(this.areEverywhere || AccountUtils.isImmMode()) || JSON.stringify(about) === JSON.stringify(this.about)) return;
    this.about = about;
    const { taskNo: _task, ...question } = about;
    const request = ProcessDataApi.getModuleProcessDataList({ moduleCode: this.moduleCode, ...question });
    const take = ({ length }: unknown[]) => {
      this.exist = length > 0;
      this.page.update();
    };
    void this.questions.ask('documents', request, take, { otherwise: [], showErrorMsg: false });
  }

  /** For the head bar, once it is known that there are any. */
  get action(): Action {
    return { text: S.loaded.document_management, icon, fits: () => this.exist, does: () => void this.open() };
  }

  /** Gives the file that was looked at last, if any. */
  readonly open = () => goCraftDataPage({ moduleCode: this.moduleCode, ...this.about });
}
