import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { PackageInfo } from '@/core_kit/PackageInfo';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckAppUpdateEntity } from '@/entity/home/CheckAppUpdateEntity';
import { AppUpdateApi } from '@/network/api/AppUpdateApi';
import { loadNextTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import { lookUp } from '../lookUp';

/** Only a web address is opened; one without a server is that of the factory. */
function addressOf({ presignedUrl, apkUrl }: CheckAppUpdateEntity) {
  const address = presignedUrl || apkUrl;
  if (!address || /^https?:\/\//i.test(address)) return address;
  return /^[\w+.-]+:/.test(address) ? null : AccountUtils.getServerIp() + address.replace(/^\/+/, '');
}

export const AndroidUpdateUtil = {
  /** Offers to download a newer version of the app. With `isNeedToast` the user also hears that there is none, or that the check failed. */
  async checkUpdate(page: DvPageController, isNeedToast = false) {
    const request = AppUpdateApi.checkAppUpdate(PackageInfo.buildNumber);
    const answer = isNeedToast ? await lookUp(page, request) : await page.send(request, { showErrorMsg: false });
    if (answer?.code !== '1') return;
    const { data } = answer;
    const address = data && addressOf(data);
    if (!address) {
      if (isNeedToast) DvToast.showNormal(S.loaded.lastest_version_hint);
      return;
    }
    // Nearly always there is nothing to ask, so the start of the app does without these.
    const [{ DvDialog }] = await Promise.all([import('@/ui_kit/DvDialog/DvDialog'), loadNextTexts()]);
    const { app_update, download_now } = S.loaded;
    const agreed = await DvDialog.showConfirmDialog(data.versionNote || app_update, {
      title: data.versionName || app_update,
      rightBtnText: download_now,
    });
    if (agreed) open(address, '_blank', 'noopener');
  },
};
