/*
 * Draws the form for phone, new password and SMS code, and writes each input into the controller
 * as it is typed. The area code before the phone field opens the choice of country. The button
 * beside the code field asks for an SMS, and the last one saves. Checks and messages are left to
 * the controller, so the page itself keeps no state.
 */
import downArrow from 'assets/images/common/down.svg';
import codeIcon from 'assets/images/home/verification.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvCountDownButton } from '@/ui_kit/DvCountDownButton/DvCountDownButton';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { AccountField, PasswordField, PhoneField } from '../AccountField/AccountField';
import { ForgetPwdController } from './ForgetPwdController';
import style from './ForgetPwdPage.module.css';

/** Sets a new password with a code that comes by SMS. */
export const ForgetPwdPage = page(ForgetPwdController, ({ controller }) => {
  // The count-down button has one label for the first request and another for later ones: with 42
  // seconds left the later one ends in `(42s)`, and at 0 the brackets go. Its `onTap` must keep
  // returning the promise of `sendVerifyCode`, which resolves to false when a fault or a refusal
  // kept the code from going out.
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.forget_pswd_text} />}>
      <div class={style.form}>
        <PhoneField
          before={
            <DvInkWell class={style.area} onTap={() => controller.chooseAreaCode()}>
              {controller.areaCode || '+86'}
              <DvIcon src={downArrow} class={style.arrow} />
            </DvInkWell>
          }
          value={controller.phone}
          onChange={(text) => (controller.phone = text)}
        />
        <PasswordField
          name="new-password"
          hint={S.loaded.et_hint_new_pswd}
          value={controller.password}
          onChange={(text) => (controller.password = text)}
        />
        <AccountField
          icon={codeIcon}
          type="numeric"
          name="code"
          hint={S.loaded.verification_code}
          value={controller.verifyCode}
          formatter={TextInputFormatUtils.numbers}
          onChange={(text) => (controller.verifyCode = text)}
          after={
            <DvCountDownButton
              label={({ secondsLeft, isFirst }) =>
                isFirst ? S.loaded.get_verification_code : S.loaded.get_again + (secondsLeft ? `(${secondsLeft}s)` : '')
              }
              onTap={() => controller.sendVerifyCode()}
            />
          }
        />
        <DvInkWell guarded class={style.save} onTap={() => controller.onSave()}>
          {S.loaded.save_label}
        </DvInkWell>
      </div>
    </DvScaffold>
  );
});
