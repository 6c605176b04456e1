import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { HelpMacEntity } from '@/entity/helpMac/HelpMacEntity';
import { HelpMacApi } from '@/network/api/HelpMacApi';

export class HelpMacDetailController extends DvPageController<{ macId: string }> {
  /** Undefined until the first answer. */
  helpMacs?: HelpMacEntity[];

  override async onInit() {
    const macId = this.getArgOrParams('macId') ?? null;
    const { data } = await this.send(HelpMacApi.getAuxiliariesAndStatus(macId), { showLoading: true });
    this.helpMacs = data ?? [];
    this.update();
  }
}
