/*
 * Lays out three password fields, a link for whoever has forgotten the old password, and the save
 * button. Typing writes straight into the controller's fields, and the checks wait there until a
 * focus change or a save. The focus handlers sit on the second and third fields, because those are
 * the ones with something above them to check. The link opens the other page without a phone
 * number, so that one starts with an empty field.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { goForgetPwdPage } from '@/router/LoginRoute';
import { DvFormScaffold } from '@/ui_kit/DvFormScaffold/DvFormScaffold';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvPasswordView } from '@/ui_kit/DvPasswordView/DvPasswordView';
import { ChangePasswordController } from './ChangePasswordController';
import style from './ChangePasswordPage.module.css';

/** Sets a new password for whoever knows the old one. */
export const ChangePasswordPage = page(ChangePasswordController, ({ controller }) => {
  // The first three texts serve twice, as the visible label and as the `label` of the field.
  const { input_old_password, input_new_password_text, input_new_password_again, et_hint_new_pswd } = S.loaded;
  // The focus handlers are arrow properties and can be passed bare; `save` is a method and needs
  // the call around it to keep its `this`.
  return (
    <DvFormScaffold
      head={<DvHeadBar title={S.loaded.change_password_text} />}
      buttons={[{ text: S.loaded.save_label, onTap: () => controller.save() }]}
    >
      <div class={style.form}>
        <span class={style.label}>{input_old_password}</span>
        <DvPasswordView
          label={input_old_password}
          name="current-password"
          hint={S.loaded.et_please_input_old_password}
          value={controller.old}
          onChange={(text) => (controller.old = text)}
        />
        <span class={style.label}>{input_new_password_text}</span>
        <DvPasswordView
          showEye
          label={input_new_password_text}
          name="new-password"
          hint={et_hint_new_pswd}
          value={controller.next}
          onChange={(text) => (controller.next = text)}
          onFocusChange={controller.onNextFocusChange}
        />
        <span class={style.label}>{input_new_password_again}</span>
        <DvPasswordView
          label={input_new_password_again}
          name="new-password-again"
          hint={input_new_password_again}
          value={controller.repeated}
          onChange={(text) => (controller.repeated = text)}
          onFocusChange={controller.onRepeatedFocusChange}
        />
        <DvInkWell class={style.forgotten} onTap={() => goForgetPwdPage()}>
          {S.loaded.tv_forget_pswd_text}
        </DvInkWell>
      </div>
    </DvFormScaffold>
  );
});
