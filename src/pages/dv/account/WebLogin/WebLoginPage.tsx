import picture from 'assets/images/home/confirmLogin.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { WebLoginController } from './WebLoginController';
import style from './WebLoginPage.module.css';

/** Asks whether to sign in on the web page whose code was scanned. */
export const WebLoginPage = page(WebLoginController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.scan_login} onBack={() => controller.cancelLogin()} />}>
    {!controller.waiting && (
      <div class={style.column}>
        <img class={style.picture} src={picture} alt="" />
        <p class={style.question}>{S.loaded.login_web_hint}</p>
        <DvInkWell guarded class={style.login} onTap={() => controller.login()}>
          {S.loaded.login}
        </DvInkWell>
        <DvInkWell guarded class={style.cancel} onTap={() => controller.cancelLogin()}>
          {S.loaded.cancel_login}
        </DvInkWell>
      </div>
    )}
  </DvScaffold>
));
