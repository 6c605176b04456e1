import avatarMan from 'assets/images/common/man.svg';
import contact from 'assets/images/home/contact.svg';
import feedback from 'assets/images/home/feedback.svg';
import language from 'assets/images/home/language.svg';
import setting from 'assets/images/home/settingsSoft.svg';
import avatarWoman from 'assets/images/home/woman.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvImage } from '@/core_kit/DvImage';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { goFeedBackPage, goSettingPage } from '@/router/MeRoute';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { MeController } from './MeController';
import style from './MePage.module.css';

/** Who is signed in, and the ways to what concerns the user alone. */
export const MePage = page(MeController, ({ controller }) => (
  <>
    <div class={style.user}>
      <DvImage
        class={style.avatar}
        imgKey={AccountUtils.getAvatar(AccountUtils.getPhone())}
        placeholder={AccountUtils.getGender() === '0' ? avatarWoman : avatarMan}
      />
      <strong class={style.name}>{AccountUtils.getUsername()}</strong>
      <span class={style.factory}>{AccountUtils.getFactoryName()}</span>
    </div>
    <DvSelectItemView icon={language} title={S.loaded.multi_language_text} onTap={() => controller.chooseLanguage()} />
    <DvSelectItemView icon={feedback} title={S.loaded.feedback} onTap={goFeedBackPage} />
    <DvSelectItemView icon={contact} title={S.loaded.contact_us_label} onTap={() => controller.callService()} />
    <DvSelectItemView icon={setting} title={S.loaded.renovate_scan_set} onTap={goSettingPage} />
  </>
));
