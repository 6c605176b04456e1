/*
 * Reads the machines that resemble the given one, lets the user tick one and passes it to the
 * shared `distribute`, which does the sending. A truthy `status` marks the machine that the
 * parameters come from. The order of the list, its two groups and the question before sending all
 * depend on that flag.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { DistributeMacEntity } from '@/entity/cloudPan/MoldParamDetailEntity';
import { MoldParamApi } from '@/network/api/MoldParamApi';
import type { Action } from '@/page_kit/action/Action';
import { Groups } from '@/page_kit/list/Groups';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { PhoneSearch } from '@/page_kit/list/Search';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { distribute } from '../MoldParam/distribute';
import style from './DistributeMacPage.module.css';

/** Lets the user choose the machine to which the parameters of a mould go: the one that they come from, or one of its model. */
export class DistributeMacController extends ListController<
  DistributeMacEntity,
  Record<'machineId' | 'mdParamId', string | null>
> {
  readonly title = S.loaded.choose_distribute_device;
  override readonly search = new PhoneSearch<DistributeMacEntity>(({ machineName }) => [machineName]);
  override readonly groups = new Groups<DistributeMacEntity>(this, ({ status }) =>
    status ? S.loaded.upload_mac_label : S.loaded.same_mac_label,
  );
  /**
   * `distribute` below takes just the first ticked machine, so this has to remain a choice of one.
   */
  override readonly ticks = new Ticks<DistributeMacEntity>(this, ({ machineId }) => machineId, true);
  readonly lists = new RecordLists<DistributeMacEntity>(this, async () => {
    const response = await this.send(MoldParamApi.getMachinesLike(this.getArg('machineId') ?? null));
    // Puts the machine of origin first whatever order the server uses, so the rows of a group
    // stand together: B, A, C with a status on A alone becomes A, B, C. An answer without data
    // gives an empty list but keeps its other fields.
    const own = response.data?.filter(({ status }) => status) ?? [];
    const others = response.data?.filter(({ status }) => !status) ?? [];
    return { ...response, data: [...own, ...others] };
  });

  override get foot(): Action[] {
    return [{ text: S.loaded.confirm, run: this.distribute }];
  }

  private readonly distribute = async () => {
    const { please_put_away_label, distribute_confirm_msg, model_label } = S.loaded;
    const [machine] = this.ticks.chosen;
    // With nothing ticked, a toast asks for a choice and nothing is sent.
    if (!machine) return void DvToast.showNormal(please_put_away_label);
    const question = distribute_confirm_msg(machine.machineName ?? '');
    // For the machine of origin the question is the text of the dialog. For another one it moves
    // up to the title, and the text is a warning about the model.
    const isWanted = machine.status
      ? await DvDialog.showConfirmDialog(question)
      : await DvDialog.showConfirmDialog(<span class={style.warning}>{model_label}</span>, { title: question });
    return isWanted ? distribute(this, this.getArg('mdParamId') ?? null, machine) : undefined;
  };
}
