import { AccountUtils } from '@/account/AccountUtils';
import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { WorkApi } from '@/network/api/WorkApi';

export class FindController extends DvPageController {
  isTestMode = SwitchServerUtil.isTestMode();
  sellsRawMaterial = false;
  /** In which the services were asked for; none until that is known. */
  private language?: string;

  override onInit() {
    void this.load();
  }

  override didPopNext() {
    this.isTestMode = SwitchServerUtil.isTestMode();
    this.update();
    if (this.language !== AccountUtils.getLanguage()) void this.load();
  }

  /** The phone's own page gets the login: an address on the web would carry it around. */
  openSchool() {
    const { getToken, getLanguage, getServerIp } = AccountUtils;
    NavigateNativeUtil.openNativePage('CloudSchool', { key: getToken(), language: getLanguage(), ip: getServerIp() });
  }

  private async load() {
    const language = AccountUtils.getLanguage();
    const { code, data } = await this.send(WorkApi.getDiscoveryAppSort());
    if (code !== '1') return;
    this.language = language;
    this.sellsRawMaterial = data?.discoveryAppIdSort === 'material_trade';
    this.update();
  }
}
