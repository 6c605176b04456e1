/*
 * Draws the login form and passes what is typed or tapped to LoginController, keeping no state of
 * its own. The phone and password fields write their text straight into the controller, so login()
 * is called without arguments and the fields must be bound before it can be of use. The phone
 * field also reports its text a second time, delayed, to look up the avatar. WeChat login stands
 * outside the form and so never passes through onSubmit.
 */
import defaultAvatar from 'assets/images/common/man.svg';
import wechat from 'assets/images/home/weChat.svg';
import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { PasswordField, PhoneField } from '../AccountField/AccountField';
import { LoginController } from './LoginController';
import style from './LoginPage.module.css';

export const LoginPage = page(LoginController, ({ controller }) => {
  return (
    <div class={style.page}>
      <div class={style.welcome} onClick={() => controller.tapWelcome()}>
        Welcome！
      </div>
      <h1 class={style.title}>{S.loaded.login}</h1>
      <form
        class={style.card}
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and load the page anew, losing
          // what was typed.
          event.preventDefault();
          // The login button has no onTap: being of type submit, it arrives here, as does Enter in
          // a field.
          void controller.login();
        }}
      >
        <DvImage class={style.avatar} type="oss" imgKey={controller.avatar} placeholder={defaultAvatar} />
        <PhoneField
          value={controller.phone}
          onChange={(text) => (controller.phone = text)}
          onDelayedChange={(text) => controller.showAvatar(text)}
        />
        <PasswordField
          name="password"
          hint={S.loaded.please_input_pwd}
          value={controller.password}
          onChange={(text) => (controller.password = text)}
        />
        <div class={style.links}>
          {SwitchServerUtil.isTestMode() && (
            <DvInkWell onTap={() => controller.chooseServer()}>
              切换服务器：{SwitchServerUtil.getSelectDomainServerName()}
            </DvInkWell>
          )}
          <DvInkWell class={style.forgot} onTap={() => controller.forgotPassword()}>
            {S.loaded.tv_forget_pswd_text}
          </DvInkWell>
        </div>
        <DvInkWell type="submit" class={style.login}>
          {S.loaded.login}
        </DvInkWell>
      </form>
      <DvInkWell guarded class={style.wechat} onTap={() => controller.loginByWx()}>
        <img src={wechat} alt="" />
        {S.loaded.wechat_login}
      </DvInkWell>
    </div>
  );
});
