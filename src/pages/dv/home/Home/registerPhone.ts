import { AccountUtils } from '@/account/AccountUtils';
import { tellHostOfLogin } from '@/account/hostAccount';
import { LoginApi } from '@/network/api/LoginApi';

/** Has messages for the user sent to this phone. */
export function registerPhone() {
  const pushId = AccountUtils.getPushDeviceId();
  if (pushId) void LoginApi.registerPush(pushId).send();
  tellHostOfLogin();
}
