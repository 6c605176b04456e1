import { AccountUtils } from '@/account/AccountUtils';
import { greetHost, tellHostOfLogin } from '@/account/hostAccount';
import { LoginApi } from '@/network/api/LoginApi';

/** Has messages for the user sent to this phone, whose push id may be a new one. */
export async function registerPhone() {
  void tellHostOfLogin();
  await greetHost();
  const pushId = AccountUtils.getPushDeviceId();
  if (pushId && AccountUtils.isLogin()) void LoginApi.registerPush(pushId).send();
}
