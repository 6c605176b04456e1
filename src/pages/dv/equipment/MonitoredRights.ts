import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RequestOptions } from '@/network/Api';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { Rights } from '@/page_kit/action/Rights';

/** What the user may do with monitored machines. Who may "add" them can also delete them and switch them off: the server says so by itself. */
export class MonitoredRights extends Rights {
  constructor(page: DvPageController) {
    super(page, 'deviceManageMonitor');
  }

  protected override async ask(options?: RequestOptions) {
    const [areKnown, { code, data }] = await Promise.all([
      super.ask(options),
      this.page.send(EquipmentApi.getAddDevicePermission(), options),
    ]);
    if (data?.havePermission === '1') {
      this.granted = new Set([...this.granted, 'add']);
      this.page.update();
    }
    return areKnown && code === '1';
  }
}
