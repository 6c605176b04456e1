import { AccountUtils } from '@/account/AccountUtils';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { settings } from '@/core_kit/settings';
import { PersonApi } from '@/network/api/PersonApi';
import { HomeRefresh } from '@/page_kit/machine/HomeRefresh';
import { changeLanguage } from '@/page_kit/phone/changeLanguage';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The languages to choose from, each by its own name. */
const languages = [
  { title: '简体中文', code: 'ch' },
  { title: 'English', code: 'en' },
  { title: 'ViệtName', code: 'vi' },
  { title: '한국어', code: 'ko' },
];

/** Stores what the profile says anew; what it lacks stays as it was. */
function keep(value: string | null | undefined, stored: string | null, store: (value: string) => void) {
  if (typeof value === 'string' && value !== (stored ?? '')) store(value);
}

/** The page shows the profile as it is stored, so that it is there before the server answers. */
export class MeController extends DvPageController {
  override onInit() {
    void this.refresh();
  }
  override didPopNext() {
    this.update(); // the user may be in another factory by now
    void this.refresh();
  }

  async chooseLanguage() {
    const chosen = await DvDialog.showListDialog(languages);
    if (!chosen || chosen.item.code === AccountUtils.getLanguage()) return;
    if (await changeLanguage(chosen.item.code)) HomeRefresh.reloadHomeRefresh(); // much of what the cards say comes from the server
  }

  async callService() {
    const { servicePhone: phone, serviceExtension: extension } = await settings();
    const { contact_us_label, service_time, call_service_now } = S.loaded;
    const agreed = await DvDialog.showConfirmDialog(service_time.replace('%s', `${phone}-${extension}`), {
      title: contact_us_label,
      rightBtnText: call_service_now,
    });
    if (agreed) location.href = `tel:${phone},${extension}`; // the comma waits for the exchange to answer
  }

  private async refresh() {
    const { code, data } = await this.send(PersonApi.getPersonDetail(AccountUtils.getUserId()));
    if (code !== '1' || !data) return;
    const { isBindWx, baseInfo } = data;
    const phone = AccountUtils.getPhone();
    AccountUtils.setBindWx(isBindWx);
    keep(baseInfo?.name, AccountUtils.getUsername(), AccountUtils.setUsername);
    keep(baseInfo?.gender, AccountUtils.getGender(), AccountUtils.setGender);
    keep(baseInfo?.picUrl, AccountUtils.getAvatar(phone), (address) => AccountUtils.setAvatar(phone, address));
    this.update();
  }
}
