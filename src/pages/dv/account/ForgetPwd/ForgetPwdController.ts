/*
 * Sets a new password by means of a code sent to the phone. `sendVerifyCode` needs only area code
 * and phone, while `onSave` needs the password and the code as well; both go through `phoneFault`
 * first. Whatever is checked or sent comes from `trimmed`, so spaces around an input count as
 * nothing.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { md5 } from '@/core_kit/md5';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { RegisterApi } from '@/network/api/RegisterApi';
import { S } from '@/resources/S';
import { goUserAreaPage } from '@/router/OrganisationRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { newPasswordFault } from '../newPasswordFault';

export class ForgetPwdController extends DvPageController<{ phone: string }> {
  areaCode = AccountUtils.getAreaCode() ?? '+86';
  phone = '';
  password = '';
  verifyCode = '';

  override onInit() {
    // Empty when the page was opened without a number, as from the page for changing the password.
    this.phone = this.getArg('phone') ?? '';
  }

  async chooseAreaCode() {
    const area = await goUserAreaPage(S.loaded.choose_country_and_area);
    if (!area) return;
    this.areaCode = area.code ?? '';
    // The page shows the code beside the phone field, so it is redrawn after the choice. Giving up
    // the choice leaves the old code.
    this.update();
  }

  /** True when the code went out. */
  async sendVerifyCode() {
    const fault = this.phoneFault;
    if (fault) {
      DvToast.showNormal(fault);
      return false;
    }
    const { phone, areaCode } = this.trimmed();
    const { code } = await this.send(RegisterApi.getVerificationCode(phone, areaCode));
    if (code === '1') DvToast.showSuccess(S.loaded.verification_code_send_ok);
    return code === '1';
  }

  async onSave() {
    const { phone, password, verifyCode, areaCode } = this.trimmed();
    // The first fault wins, in the order of the form. A password of spaces alone is checked as an
    // empty one.
    const fault =
      this.phoneFault ?? newPasswordFault(password) ?? (verifyCode ? undefined : S.loaded.please_input_verification_code);
    if (fault) return DvToast.showNormal(fault);
    // The digest is of the trimmed password, which matches the login, where the password is
    // trimmed too.
    const form = { phone, password: md5(password), verifyCode, areaCode };
    await this.once(async () => {
      const { code } = await this.send(RegisterApi.updatePassword(form));
      if (code !== '1') return;
      await DvDialog.showMsgDialog(S.loaded.password_update_success, { btnText: S.loaded.me_is_know });
      this.route.close();
    });
  }

  /** What is missing before a code can be sent, if anything. */
  private get phoneFault() {
    const { phone, areaCode } = this.trimmed();
    if (!areaCode) return S.loaded.please_choose_area_code;
    return phone ? undefined : S.loaded.please_input_phone;
  }

  private trimmed() {
    const { phone, password, verifyCode, areaCode } = this;
    // The area code is chosen from a list, not typed, and passes as it is.
    return { phone: phone.trim(), password: password.trim(), verifyCode: verifyCode.trim(), areaCode };
  }
}
