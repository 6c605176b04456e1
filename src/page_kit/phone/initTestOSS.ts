import { SwitchServerUtil } from '@/account/SwitchServerUtil';

/** The host knows the picture store from the app's start; a tester may have chosen another server since. */
export async function initTestOSS() {
  if (SwitchServerUtil.isTestMode()) await SwitchServerUtil.initOSS();
}
