/*
 * Holds the three passwords typed in the form and sends the change. The fault getters read the
 * fields afresh and give undefined when all is well, so the focus handlers and `save` share the
 * same checks. `save` shows the first fault from the top and sends nothing until there is none.
 */
import { DvToast } from '@/core_kit/DvToast';
import { md5 } from '@/core_kit/md5';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AboutApi } from '@/network/api/AboutApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { newPasswordFault } from '../newPasswordFault';

export class ChangePasswordController extends DvPageController {
  old = '';
  next = '';
  repeated = '';

  /** Whoever enters or leaves a field hears what the fields above it still lack. The keyboard covers the lower half of the page. */
  onNextFocusChange = () => DvToast.showNormal(this.oldFault, 'center');
  onRepeatedFocusChange = () => DvToast.showNormal(this.oldFault ?? this.nextFault, 'center');

  async save() {
    const fault = this.oldFault ?? this.nextFault ?? this.repeatedFault;
    if (fault) return DvToast.showNormal(fault);
    await this.once(() => this.change());
  }

  private async change() {
    const { next, old } = this;
    const { password_update_failed, password_update_success, me_is_know } = S.loaded;
    // The new digest goes before the old one. Both are strings, so the compiler would not notice a
    // swap.
    const { code } = await this.send(AboutApi.onlyModifyPassword(md5(next), md5(old)), { errorMsg: password_update_failed });
    if (code !== '1') return;
    if (await DvDialog.showMsgDialog(password_update_success, { btnText: me_is_know })) this.route.close();
  }

  private get oldFault() {
    return this.old ? undefined : S.loaded.et_please_input_old_password;
  }
  private get nextFault() {
    return newPasswordFault(this.next);
  }
  private get repeatedFault() {
    const { next, repeated } = this;
    // Asked first, since an empty repetition would otherwise be reported as a mismatch.
    if (!repeated) return S.loaded.please_input_password_again;
    return next === repeated ? undefined : S.loaded.again_password_error;
  }
}
