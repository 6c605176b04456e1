import { DvPageController } from '@/core_kit/pages/DvPageController';
import { MoldParamApi } from '@/network/api/MoldParamApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Questions } from '@/page_kit/Questions';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goDistributeMacPage } from '@/router/CloudPanRoute';
import { distribute } from './distribute';

/** The user says to which machine a file goes. Else it can only go back to its own. */
const anyMachine = '1';

/** All parameters of a mould in one file, which can be sent to a machine. */
export class MoldParamController extends DvPageController<{ paramId: string | null }> implements Acting {
  readonly rights = new Rights(this, 'moldParam');
  readonly file = new OneRecord(this, () => MoldParamApi.getDetail(this.getArgOrParams('paramId') ?? null));
  /** Who can say where a file goes; nobody until the server has answered, or has no answer. */
  private setting = '';
  private readonly questions = new Questions(this);

  override onInit() {
    void this.file.read();
    void this.questions.ask('setting', MoldParamApi.getSetting(), (setting) => {
      this.setting = setting ?? '';
      this.update();
    });
  }
  readonly reload = () => this.file.refresh();

  get menu(): Action[] {
    const { data } = this.file;
    if (!data || this.setting !== anyMachine) return [];
    const open = () => goDistributeMacPage(data.machineId, data.mdParamId);
    return [{ text: S.loaded.distribute_text, right: 'dispatch', open }];
  }
  get actions(): Action[] {
    const { data } = this.file;
    const { distribute_text, distribute_confirm_msg } = S.loaded;
    if (!data || !this.setting || this.setting === anyMachine) return [];
    return [
      {
        text: distribute_text,
        right: 'dispatch',
        question: distribute_confirm_msg(data.fileName ?? ''),
        run: () => distribute(this, data.mdParamId, data),
      },
    ];
  }
}
