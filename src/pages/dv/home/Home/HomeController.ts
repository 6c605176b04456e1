import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { int } from '@/core_kit/json/entity';
import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import { whenIdle } from '@/core_kit/whenIdle';
import type { ServerAddressEntity } from '@/entity/home/ServerAddressEntity';
import { HomePageApi } from '@/network/api/HomePageApi';
import { S } from '@/resources/S';
import { goMsgCenterPage } from '@/router/HomeRoute';
import { HomeListController } from '../HomeList/HomeListController';
import { storeChosenFactory, storeSystemTypes } from './storeFactory';

const isChosen = ({ factoryId }: ServerAddressEntity) => factoryId === AccountUtils.getChosenFactoryId();

class HomeState {
  tab = 0;
  unreadCount = 0;
  /** The user has a choice of factories or of plant types. */
  canSwitch = false;
}

export class HomeController extends DvPageController {
  readonly state = new HomeState();
  readonly machines = this.addPart(HomeListController);
  private lastBack = -Infinity;

  override onInit() {
    addEventListener('reloadHomeRefresh', () => this.machines.resume(), { signal: this.cancelToken });
    void this.checkFactories();
    void this.machines.reload().then(() => this.goOn());
    whenIdle(() => {
      void this.loadUnreadCount();
      void import('./joining').then((file) => {
        file.forgetLink();
        void file.registerPhone();
      });
    });
  }

  /** The first press of the back key asks, a second within two seconds leaves. */
  override onBack() {
    const now = Date.now();
    if (now - this.lastBack < 2000) return true;
    this.lastBack = now;
    DvToast.showNormal(S.loaded.press_angin_exit_text);
    return false;
  }

  selectTab(tab: number) {
    this.state.tab = tab;
    this.machines.cover(tab !== 0);
    this.update();
    void this.loadUnreadCount();
    if (tab === 0) void this.checkFactories();
  }

  scan() {
    return this.once(async () => {
      const file = await import('@/page_kit/scan/GlobalScanUtils').finally(Loading.hold());
      await file.GlobalScanUtils.scan(this);
    });
  }

  async openMessages() {
    await goMsgCenterPage();
    await this.loadUnreadCount();
  }

  /** Lets the user change to another factory and plant type, in menus below the title. */
  async switchFactory(title: HTMLElement) {
    const outcome = await this.once(async () => {
      const file = await import('./switchFactory').finally(Loading.hold());
      return file.switchFactory(title);
    });
    if (!outcome) return;
    this.update();
    void this.checkFactories();
    await (outcome === 'changed' ? this.machines.reload() : this.machines.resume());
  }

  /** The first screen stands. */
  private async goOn() {
    void this.checkUpdate();
    await import('./joining');
    Navigator.prepare('/HomeDetailPage');
    Navigator.prepare('/LoginPage'); // when a login ends, the way there may be cut off
  }

  /** Nobody has asked for it, so a failure goes without a word. */
  private async checkUpdate() {
    const file = await import('@/page_kit/phone/AndroidUpdateUtil').catch(() => {});
    await file?.AndroidUpdateUtil.checkUpdate(this);
  }

  /** Reads again which factories and plant types the user may enter. Where none is left, no machines show. */
  private async checkFactories() {
    const quietly = { showErrorMsg: false };
    const phone = AccountUtils.getPhone();
    const { code, data } = await this.send(HomePageApi.serverAddress(phone), quietly);
    if (code !== '1') return;
    const factories = data ?? [];
    void this.machines.allow(factories.length > 0);
    this.state.canSwitch = factories.length > 1;
    const factory = factories.find(isChosen);
    if (factory) {
      storeChosenFactory(factory);
      const types = await this.send(HomePageApi.getCompanySystemTypes(factory.factoryId ?? '', phone), quietly);
      if (types.code === '1' && types.data) {
        storeSystemTypes(types.data);
        this.state.canSwitch ||= types.data.length > 1;
      }
    }
    this.update();
  }

  private async loadUnreadCount() {
    const { code, data } = await this.send(HomePageApi.getQtyUnreadMsg());
    if (code !== '1') return;
    this.state.unreadCount = int.read(data?.unReadQty) ?? 0;
    this.update();
  }
}
