/*
 * Offers the moulds of one machine as a single short list and closes the route with the one
 * chosen. The answer to the request fills the list, and the base class hands the choice to finish.
 */
import type { TaskMoldEntity } from '@/entity/choose/MoldEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseActiveMoldArgs, ChosenMold } from '@/router/ChooseRoute';

/** Lets the user choose one of the moulds that a machine works with. */
export class ChooseActiveMoldController extends PickerController<TaskMoldEntity, ChooseActiveMoldArgs> {
  readonly title = this.getArg('title') ?? S.loaded.spot_check_mold;
  private readonly moulds = new ChoiceList<TaskMoldEntity>(this, { isShort: true });
  readonly lists = [this.moulds];

  protected load() {
    const request = ChooseMoldApi.getMoldListForDevice(this.getArg('machineId') ?? '');
    return this.ask(request, (moulds) => this.moulds.offer(moulds));
  }

  /**
   * Takes the first entry and relies on there being one. Just id, name and no go back to the
   * caller; the status stays here.
   */
  protected override finish([mould]: readonly TaskMoldEntity[]) {
    const { id, name, no } = mould!;
    const chosen: ChosenMold = { id, name, no };
    this.route.close(chosen);
  }
}
