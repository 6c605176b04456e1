import { AccountUtils } from '@/account/AccountUtils';
import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { WorkApi } from '@/network/api/WorkApi';

const placeAndLanguage = () => [AccountUtils.getPlace(), AccountUtils.getLanguage()].join();

export class FindController extends DvPageController {
  isTestMode = SwitchServerUtil.isTestMode();
  sellsRawMaterial = false;
  /** Where, and in which language, the services were asked for; none until that is known. */
  private asked?: string;

  override onInit() {
    void this.load();
  }

  override didPopNext() {
    this.isTestMode = SwitchServerUtil.isTestMode();
    if (this.asked !== placeAndLanguage()) void this.load();
    this.update();
  }

  /** The phone's own page gets the login: an address on the web would carry it around. */
  openSchool() {
    const { getToken, getLanguage, getServerIp } = AccountUtils;
    NavigateNativeUtil.openNativePage('CloudSchool', { key: getToken(), language: getLanguage(), ip: getServerIp() });
  }

  private async load() {
    const asked = placeAndLanguage();
    this.asked = undefined;
    this.sellsRawMaterial = false; // another factory may not
    const { code, data } = await this.send(WorkApi.getDiscoveryAppSort());
    if (code !== '1') return;
    this.asked = asked;
    this.sellsRawMaterial = data?.discoveryAppIdSort === 'material_trade';
    this.update();
  }
}
