import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';

/** The host knows the picture store from the app's start; a tester may have chosen another server since. */
export async function initTestOSS() {
  if (SwitchServerUtil.isTestMode()) await OssNativeUtil.initOSS(await SwitchServerUtil.getDomainServerOSSBucketName());
}
