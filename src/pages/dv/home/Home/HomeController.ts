import { DvToast } from '@/core_kit/DvToast';
import { untilThere } from '@/core_kit/http/readFile';
import { int } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import { whenIdle } from '@/core_kit/whenIdle';
import { HomePageApi } from '@/network/api/HomePageApi';
import { S } from '@/resources/S';
import { goMsgCenterPage } from '@/router/HomeRoute';
import { openLater } from '@/ui_kit/openLater';
import { HomeListController } from '../HomeList/HomeListController';

export class HomeController extends DvPageController {
  tab = 0;
  unreadCount = 0;
  /** The user has a choice of factories or of plant types. */
  canSwitch = false;
  readonly machines = this.addPart(HomeListController);
  private lastBack = -Infinity;

  override onInit() {
    addEventListener('reloadHomeRefresh', () => this.machines.resume(), { signal: this.cancelToken });
    const machines = this.machines.reload();
    whenIdle(() => void untilThere(() => import('./joining')).then((file) => file.completeHome(this, machines)));
  }

  /** Where it leaves the app, the first press of the back key asks, and a second within two seconds leaves. */
  override onBack() {
    const now = Date.now();
    if (Navigator.canGoBack() || now - this.lastBack < 2000) return true; // a link has led here from another page
    this.lastBack = now;
    DvToast.showNormal(S.loaded.press_angin_exit_text);
    return false;
  }

  selectTab(tab: number) {
    this.tab = tab;
    this.machines.cover(tab !== 0);
    this.update();
    void this.loadUnreadCount();
    if (tab === 0) void this.checkFactories();
  }

  scan() {
    return this.once(() =>
      openLater(
        () => import('@/page_kit/scan/GlobalScanUtils'),
        (file) => file.GlobalScanUtils.scan(this),
      ),
    );
  }

  async openMessages() {
    await goMsgCenterPage();
    await this.loadUnreadCount();
  }

  /** Lets the user change to another factory and plant type, in menus below the title. */
  async switchFactory(title: HTMLElement) {
    const outcome = await this.once(() =>
      openLater(
        () => import('./switchFactory'),
        (file) => file.switchFactory(title),
      ),
    );
    if (!outcome) return;
    if (outcome === 'changed') this.unreadCount = 0; // those were the old factory's
    this.update();
    void this.loadUnreadCount();
    void this.checkFactories();
    await (outcome === 'changed' ? this.machines.reload() : this.machines.resume());
  }

  async checkFactories() {
    const file = await untilThere(() => import('./joining'));
    await file.checkFactories(this);
  }

  async loadUnreadCount() {
    const { code, data } = await this.send(HomePageApi.getQtyUnreadMsg());
    if (code !== '1') return;
    this.unreadCount = int.read(data?.unReadQty) ?? 0;
    this.update();
  }
}
