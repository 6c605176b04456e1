import { DvSpUtil } from '@/core_kit/DvSpUtil';

const forgotten = [
  'username',
  'avatar',
  'key',
  'factoryId',
  'serverIp',
  'systemType',
  'areaCode',
  'userId',
  'gender',
  'isBindWx',
  'rawMaterialLogin',
];

/** Forgets the login on this phone, and says so to whoever listens. The phone number, the language and the display choices stay. */
export function exitLogin() {
  for (const key of forgotten) DvSpUtil.setString(key, null);
  dispatchEvent(new Event('exitLogin'));
}
