import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { OverviewEntity } from '@/entity/helpMac/OverviewEntity';
import { HelpMacApi } from '@/network/api/HelpMacApi';

export class HelpMacOverviewController extends DvPageController<{ macId: string }> {
  readonly macId = this.getArgOrParams('macId') ?? null;
  helpMacs: OverviewEntity[] = [];

  async refreshData() {
    const { code, data } = await this.send(HelpMacApi.getAnOverviewAuxiliaries(this.macId));
    if (code !== '1') return;
    this.helpMacs = data ?? [];
    this.update();
  }
}
