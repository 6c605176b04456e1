import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { NativeUserInfoUtil } from '@/core_kit/host/NativeUserInfoUtil';
import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { PushNativeUtil } from '@/core_kit/host/PushNativeUtil';
import { AccountUtils } from './AccountUtils';
import { SwitchServerUtil } from './SwitchServerUtil';

// What the phone's host shell is told of the account. The first screen doesn't wait for any of it, so this file is loaded on its own.

/** At the start of the app. */
export async function greetHost() {
  const pushId = await NativeUserInfoUtil.getUserInfo();
  if (pushId !== undefined) AccountUtils.setPushDeviceId(pushId);
  await OssNativeUtil.initOSS(await SwitchServerUtil.getDomainServerOSSBucketName());
}

/** When the home shell opens. */
export function tellHostOfLogin() {
  void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  void PushNativeUtil.turnOnPushChannel();
  const phone = AccountUtils.getPhone();
  if (phone) void PushNativeUtil.setAlias(phone);
}

export async function tellHostOfLogout() {
  await KeyValueNativeUtil.setString('sp_key_of_flutter_key', '');
  await PushNativeUtil.turnOffPushChannel();
  const phone = AccountUtils.getPhone();
  if (phone) await PushNativeUtil.removeAlias(phone);
}
