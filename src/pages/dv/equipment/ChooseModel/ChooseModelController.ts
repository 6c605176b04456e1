/*
 * One controller serves each step of the way to a model. Without `from` it asks the server for the
 * kinds; further down it offers what lies `below` the entry handed over, with no new request. The
 * last page closes with the model's name, and each page before it passes that name on as it
 * closes.
 */
import type { ModelEntry } from '@/entity/equipment/MachineArchiveEntities';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import { type ChooseModelArgs, goDeviceBrandPage, goDeviceModelPage } from '@/router/EquipmentRoute';

/** Leads from a kind of machine over a brand to a model, each on a page of its own. */
export class ChooseModelController extends PickerController<ModelEntry, ChooseModelArgs> {
  private readonly from = this.getArg('from');
  private readonly isLast = this.route.name === '/DeviceModelPage';
  readonly title = this.from
    ? `${this.from.name} ${this.isLast ? S.loaded.item_code : S.loaded.item_brand}`
    : S.loaded.model_selection;
  private readonly entries = new ChoiceList<ModelEntry>(this, { isShort: !this.isLast });
  readonly lists = [this.entries];

  protected async load() {
    if (this.from) this.entries.offer(this.from.below ?? []);
    else await this.ask(EquipmentApi.getModels(), (kinds) => this.entries.offer(kinds));
  }

  protected override finish([chosen]: readonly ModelEntry[]) {
    if (this.isLast) return this.route.close(chosen!.name);
    void this.once(async () => {
      // No `from` means a kind was chosen, so brands come next. Coming back without a model leaves
      // this page open.
      const open = this.from ? goDeviceModelPage : goDeviceBrandPage;
      const model = await open({ from: chosen! });
      if (model) this.route.close(model);
    });
  }
}
