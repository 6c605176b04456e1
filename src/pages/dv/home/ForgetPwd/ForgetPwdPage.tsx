/*
 * Collects area code, phone number, new password and SMS code, and passes the steps on to
 * ForgetPwdController. The fields take their values from the controller's state and write every
 * change back into it. sendVerifyCode and onSave are called without arguments, so the state is
 * where the page and the controller share the input. A code has to be requested before the form
 * can be filled in completely.
 */
import downArrow from 'assets/images/common/ic_xia.png';
import phoneIcon from 'assets/images/home/ic_iphone.png';
import passwordIcon from 'assets/images/home/ic_mima.png';
import codeIcon from 'assets/images/home/verification.png';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvCountDownButton } from '@/ui_kit/DvCountDownButton/DvCountDownButton';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { ForgetPwdController } from './ForgetPwdController';
import style from './ForgetPwdPage.module.css';

/** Sets a new password with a code that comes by SMS. */
export const ForgetPwdPage = page(ForgetPwdController, ({ controller }) => {
  // The callbacks below assign to this object's properties directly; replacing it by a copy would
  // cut the fields off from the controller.
  const { state } = controller;
  // Until an area code is chosen, '+86' is displayed, but state.areaCode itself is not changed by
  // that. Phone and code pass through a formatter, the password is taken as typed. The label of
  // the countdown button has three forms: the first request text, then get_again with the time,
  // such as "(42s)" for 42 seconds left, and get_again alone at 0.
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.forget_pswd_text} />}>
      <div class={style.form}>
        <div class={style.row}>
          <img src={phoneIcon} alt="" />
          <DvInkWell class={style.area} onTap={() => controller.chooseAreaCode()}>
            {state.areaCode || '+86'}
            <img src={downArrow} alt="" />
          </DvInkWell>
          <DvTextFiled
            class={style.field}
            type="tel"
            name="phone"
            hint={S.loaded.please_input_phone}
            value={state.phone}
            formatter={TextInputFormatUtils.phone}
            onChange={(text) => (state.phone = text)}
          />
        </div>
        <div class={style.row}>
          <img src={passwordIcon} alt="" />
          <DvTextFiled
            class={style.field}
            type="password"
            name="new-password"
            hint={S.loaded.et_hint_new_pswd}
            value={state.password}
            onChange={(text) => (state.password = text)}
          />
        </div>
        <div class={style.row}>
          <img src={codeIcon} alt="" />
          <DvTextFiled
            class={style.field}
            type="numeric"
            name="code"
            hint={S.loaded.verification_code}
            value={state.verifyCode}
            formatter={TextInputFormatUtils.numbers}
            onChange={(text) => (state.verifyCode = text)}
          />
          <DvCountDownButton
            label={({ secondsLeft, isFirst }) =>
              isFirst ? S.loaded.get_verification_code : S.loaded.get_again + (secondsLeft ? `(${secondsLeft}s)` : '')
            }
            onTap={() => controller.sendVerifyCode()}
          />
        </div>
        <DvInkWell guarded class={style.save} onTap={() => controller.onSave()}>
          {S.loaded.save_label}
        </DvInkWell>
      </div>
    </DvScaffold>
  );
});
