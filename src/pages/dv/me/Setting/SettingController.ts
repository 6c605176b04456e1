/*
 * Carries out what the settings page offers: auto refresh, binding WeChat, looking for an update,
 * clearing the cache and logging out. Apart from the cache size, the state lives in SpUtil and
 * AccountUtils, which the page reads while drawing. A change there therefore has to be followed by
 * update, or the old value stays on screen.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { exitLogin } from '@/account/exitLogin';
import { SpUtil } from '@/account/SpUtil';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { PersonApi } from '@/network/api/PersonApi';
import { lookUp } from '@/page_kit/lookUp';
import { AndroidUpdateUtil } from '@/page_kit/phone/AndroidUpdateUtil';
import { askWeChat } from '@/page_kit/phone/askWeChat';
import { CacheUtil } from '@/page_kit/phone/CacheUtil';
import { S } from '@/resources/S';
import { goMainPage } from '@/router/HomeRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

export class SettingController extends DvPageController {
  /**
   * Shown until the first measurement is done.
   */
  cacheSize = '0KB';

  override onInit() {
    void this.loadCacheSize();
  }

  switchAutoRefresh(on: boolean) {
    SpUtil.setAutoRefresh(on);
    this.update();
  }

  /** Lets the user sign in with the phone's WeChat account from now on. */
  bindWx() {
    return this.once(() => this.bind());
  }

  async checkUpdate() {
    await this.once(() => AndroidUpdateUtil.checkUpdate(this, true));
  }

  async clearCache() {
    // The size is measured again after clearing, so the row shows what is really left when the
    // toast appears.
    await CacheUtil.clearCache();
    await this.loadCacheSize();
    DvToast.showNormal(S.loaded.clear_success);
  }

  /** A server that fails does not stop a logout. */
  logOut() {
    return this.once(async () => {
      if (!(await DvDialog.showConfirmDialog(S.loaded.confirm_exit_login))) return;
      // The server is told before exitLogin ends the login on the phone, and only if there is a
      // login. The code of its answer is not looked at.
      if (AccountUtils.isLogin()) await PersonApi.exitLogin().send();
      exitLogin();
      void goMainPage();
    });
  }

  private async bind() {
    const authCode = await askWeChat();
    // An empty authCode ends it without a request. The same code serves for the check and then for
    // the binding.
    if (!authCode || !(await this.mayBind(authCode))) return;
    const bound = await this.send(PersonApi.bindWx(authCode));
    if (bound.code !== '1') return;
    AccountUtils.setBindWx(true);
    this.update();
  }

  private async loadCacheSize() {
    this.cacheSize = await CacheUtil.loadCache();
    this.update();
  }

  /** A WeChat account that belongs to another user moves only when this one wants it to. */
  private async mayBind(authCode: string) {
    const answer = await lookUp(this, PersonApi.checkBindWx(authCode));
    if (!answer) return false;
    // With isBind false the binding goes ahead without a question; with isBind true the user's
    // answer decides. An answer without data counts as a refusal, with a toast.
    if (answer.data) return !answer.data.isBind || DvDialog.showConfirmDialog(S.loaded.wx_bound_hint);
    DvToast.showNormal(S.loaded.invalid_response_exception);
    return false;
  }
}
