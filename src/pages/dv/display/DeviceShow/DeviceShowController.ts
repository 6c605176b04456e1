/*
 * Keeps the machines and tells the server which of them are shown, one by one or all together. A
 * single switch changes at once and goes back if the server refuses, while a change to all waits
 * for the answer and then reads the list anew. Both report success through the same toast and home
 * refresh.
 */
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DeviceShowEntity } from '@/entity/display/DeviceShowEntity';
import { DisplaySettingsApi } from '@/network/api/DisplaySettingsApi';
import { HomePageApi } from '@/network/api/HomePageApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { HomeRefresh } from '@/page_kit/machine/HomeRefresh';
import { S } from '@/resources/S';

export class DeviceShowController extends DvPageController {
  readonly machines = new PagedList<DeviceShowEntity>(
    () => this.send(HomePageApi.getCustomMacDisplay()),
    () => this.update(),
  );

  async show(machine: DeviceShowEntity, shown: boolean) {
    const before = machine.show;
    const show = shown ? '1' : '0';
    // Set before the request, so that the switch moves at once; the old value is kept for a
    // refusal.
    machine.show = show;
    this.update();
    const { code } = await DisplaySettingsApi.customMacDisplay({ machineId: machine.machineId, show }).send();
    if (code === '1') return this.tellSuccess();
    machine.show = before;
    await this.machines.refresh(); // every switch as the server has it
  }

  async showAll(shown: boolean) {
    const { code } = await DisplaySettingsApi.customMacDisplay({ isAllOpt: shown ? '1' : '0' }).send();
    if (code === '1') this.tellSuccess();
    // No row was changed here, so the switches get their new state only from this reading, which
    // also runs after a refusal.
    await this.machines.refresh();
  }

  private tellSuccess() {
    DvToast.showNormal(S.loaded.do_ok);
    HomeRefresh.reloadHomeRefresh();
  }
}
