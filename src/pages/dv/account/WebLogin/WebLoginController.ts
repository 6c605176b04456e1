/*
 * Confirms or refuses a sign-in on a web page, identified by the uuid passed to this page. On
 * opening it reports the scan to the server, and a reply of '1' ends the waiting state, which lets
 * the page show its buttons. After that the user either logs in or cancels, and both end by
 * closing the route. Failures from either request run through tellFailure, which treats an expired
 * code apart from the rest.
 */
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { ScanApi } from '@/network/api/ScanApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

const expired = '901';

export class WebLoginController extends DvPageController<{ uuid: string }> {
  /** The server has not yet taken note of the scan: there is nothing to confirm. */
  waiting = true;
  private readonly uuid = this.getArg('uuid');

  override async onInit() {
    const response = await this.send(ScanApi.setWebLoginCodeStatus(this.uuid));
    if (response.code === '1') {
      this.waiting = false;
      this.update();
      return;
    }
    // An expired code keeps the page open under the dialog, and tellFailure closes it once the
    // user has acknowledged. Other failures close it here, before the toast.
    if (response.code !== expired) this.route.close();
    await this.tellFailure(response);
  }

  login() {
    return this.once(async () => {
      const response = await this.send(ScanApi.webLoginByCode(this.uuid));
      if (response.code !== '1') return this.tellFailure(response);
      DvToast.showSuccess(S.loaded.login_ok);
      this.route.close();
    });
  }

  /** The page goes at once; the web page hears of it when the server does. */
  cancelLogin() {
    this.route.close();
    void ScanApi.deleteWebLoginCodeStatus(this.uuid).send();
  }

  override onBack() {
    // While waiting, back returns true and sends nothing to the server. Afterwards cancelLogin has
    // already closed the route, hence false.
    if (!this.waiting) this.cancelLogin();
    return this.waiting;
  }

  private async tellFailure({ code, msg }: ApiResponse<unknown>) {
    // An empty msg also falls back to the general text, because || is used.
    if (code !== expired) return DvToast.showError(msg || S.loaded.response_error_hint);
    const understood = await DvDialog.showMsgDialog(S.loaded.qrcode_refresh_again_hint, { btnText: S.loaded.me_is_know });
    if (understood) this.route.close();
  }
}
