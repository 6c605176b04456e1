import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { NativeUserInfoUtil } from '@/core_kit/host/NativeUserInfoUtil';
import { NavigateNativeUtil, OrientationMode } from '@/core_kit/host/NavigateNativeUtil';
import { PushNativeUtil } from '@/core_kit/host/PushNativeUtil';
import { settings } from '@/core_kit/settings';
import { AccountUtils } from './AccountUtils';
import { SwitchServerUtil } from './SwitchServerUtil';

// What the phone's host shell is told of the account. The first screen doesn't wait for any of it.

const soon = () => new Promise((done) => setTimeout(done, 2000));
/** They say how the host is called, so on a bad network the app asks for them until they come. */
const settingsKnown = (): Promise<unknown> => settings().catch(() => soon().then(settingsKnown));

async function greet() {
  await settingsKnown();
  await SwitchServerUtil.initOSS();
  const pushId = await NativeUserInfoUtil.getUserInfo();
  if (pushId !== undefined) AccountUtils.setPushDeviceId(pushId);
}
let greeting: Promise<void> | undefined;

/** At the start of the app, once: whoever needs what the host answers can wait for it. */
export function greetHost() {
  greeting ??= greet();
  return greeting;
}

/** When the home shell opens. */
export async function tellHostOfLogin() {
  await settingsKnown();
  void NavigateNativeUtil.setOrientationMode(OrientationMode.portrait);
  void PushNativeUtil.turnOnPushChannel();
  const phone = AccountUtils.getPhone();
  if (phone) void PushNativeUtil.setAlias(phone);
}

/** All at once: on a slow phone, the next user would else have signed in before it hears the rest, which would then concern him. */
export function tellHostOfLogout() {
  void KeyValueNativeUtil.setString('sp_key_of_flutter_key', '');
  void PushNativeUtil.turnOffPushChannel();
  const phone = AccountUtils.getPhone();
  if (phone) void PushNativeUtil.removeAlias(phone);
}
