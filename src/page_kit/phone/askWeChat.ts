import { DvToast } from '@/core_kit/DvToast';
import { ThirdLoginNativeUtil } from '@/core_kit/host/ThirdLoginNativeUtil';
import { S } from '@/resources/S';

/** The user's authorisation by the WeChat app. Nothing when he has changed his mind, or knows why there is none. */
export async function askWeChat() {
  const { code, authCode } = await ThirdLoginNativeUtil.wxAuth();
  if (code === 'success' && authCode) return authCode;
  const { not_install_wechat_hint, wechat_auth_Login_failed } = S.loaded;
  if (code !== 'cancel') DvToast.showNormal(code === 'notInstall' ? not_install_wechat_hint : wechat_auth_Login_failed);
  return undefined;
}
