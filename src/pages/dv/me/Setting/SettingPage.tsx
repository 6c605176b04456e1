/*
 * Lists the settings and passes taps to SettingController or to other pages. The switch and the
 * WeChat row read their values from SpUtil and AccountUtils at each drawing, so they change on
 * screen only once the controller calls update. The two agreements differ only in title and file
 * and share one component.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { SpUtil } from '@/account/SpUtil';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { settings } from '@/core_kit/settings';
import { S } from '@/resources/S';
import { goAboutUsPage, goAgreementPage, goChangePasswordPage } from '@/router/MeRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvItemRow } from '@/ui_kit/DvItemRow/DvItemRow';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { DvSwitcherItemView } from '@/ui_kit/DvSwitcherItemView/DvSwitcherItemView';
import { SettingController } from './SettingController';
import style from './SettingPage.module.css';

/**
 * The settings are awaited on the tap, not while drawing, so the row is there at once. Nothing is
 * put between staticWeb and the folder, so staticWeb has to bring its own slash at the end:
 * "contract.html" becomes staticWeb, then "dv_nimbra2_static_web/", then the file.
 */
const Agreement = ({ title, file }: { title: string; file: string }) => (
  <DvSelectItemView
    title={title}
    onTap={async () => goAgreementPage(title, `${(await settings()).staticWeb}dv_nimbra2_static_web/${file}`)}
  />
);

export const SettingPage = page(SettingController, ({ controller }) => {
  // Read once for each drawing, so the disabled state, the colour and the label of the row agree.
  // Once bound, the row is disabled, and this page offers no way to unbind.
  const isBindWx = AccountUtils.getBindWx();
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.renovate_scan_set} />}>
      <DvSwitcherItemView
        title={S.loaded.data_auto_refresh}
        value={SpUtil.getAutoRefresh()}
        onChange={(on) => controller.switchAutoRefresh(on)}
      />
      <DvSelectItemView title={S.loaded.change_password_text} onTap={goChangePasswordPage} />
      <DvItemRow title={S.loaded.bind_wx_label} disabled={isBindWx} onTap={() => controller.bindWx()}>
        <span class={isBindWx ? style.bound : style.unbound}>{isBindWx ? S.loaded.binded : S.loaded.unbind_label}</span>
      </DvItemRow>
      <div class={style.group}>
        <DvSelectItemView title={S.loaded.check_update_text} onTap={() => controller.checkUpdate()} />
        <DvSelectItemView title={S.loaded.clear_cache_text} value={controller.cacheSize} onTap={() => controller.clearCache()} />
        <Agreement title={S.loaded.privacy_text} file="contract.html" />
        <Agreement title={S.loaded.service_url_text} file="serviceContract.html" />
        <DvSelectItemView title={S.loaded.about_us} onTap={goAboutUsPage} />
      </div>
      <DvInkWell class={style.logOut} onTap={() => controller.logOut()}>
        {S.loaded.exit_login_text}
      </DvInkWell>
    </DvScaffold>
  );
});
