import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { S } from '@/resources/S';

export type SystemType = 'IMM' | 'CNC' | 'ASSEMBLY';

const { getString, getBool, setString, setBool } = DvSpUtil;
const taskShowTypeKey = () => `taskShowType_${AccountUtils.getSystemType()}`;
const keyPerUser = (name: string) =>
  [name, AccountUtils.getSystemType(), AccountUtils.getUserId(), AccountUtils.getFactoryId(), AccountUtils.getServerIp()].join(
    '_',
  );

/** Who is signed in, where and as what. It all lives in the phone's preferences. */
export const AccountUtils = {
  getToken: () => getString('key'),
  setToken: (token: string | null) => setString('key', token),
  isLogin: () => Boolean(AccountUtils.getToken()),

  /** The address of the chosen factory's server; it ends in a slash. */
  getServerIp: () => (getString('serverIp') ?? '').replace(/\/?$/, '/'),
  setServerIp: (address: string | null) => setString('serverIp', address),

  getUserId: () => getString('userId'),
  setUserId: (id: string | null) => setString('userId', id),
  getUsername: () => getString('username'),
  setUsername: (name: string | null) => setString('username', name),
  getPhone: () => getString('phone'),
  setPhone: (phone: string | null) => setString('phone', phone),
  getGender: () => getString('gender'),
  setGender: (gender: string | null) => setString('gender', gender),
  getAvatar: (phone: string | null) => (phone ? getString(`avatar${phone}`) : null),
  setAvatar(phone: string | null, avatar: string | null) {
    if (phone) setString(`avatar${phone}`, avatar);
  },
  getBindWx: () => getBool('isBindWx'),
  setBindWx: (bound: boolean) => setBool('isBindWx', bound),
  getAreaCode: () => getString('areaCode'),
  setAreaCode: (code: string | null) => setString('areaCode', code),
  getPhonePlace: () => getString('phonePlace'),
  setPhonePlace: (place: string | null) => setString('phonePlace', place),

  /** The factory that the user is connected to; a business type can have one of its own. */
  getFactoryId: () => getString('factoryId'),
  setFactoryId: (id: string | null) => setString('factoryId', id),
  getFactoryName: () => getString('factoryName'),
  setFactoryName: (name: string | null) => setString('factoryName', name),
  /** The factory as the user chose it from the list. */
  getChosenFactoryId: () => getString('chosenFactoryId'),
  setChosenFactoryId: (id: string | null) => setString('chosenFactoryId', id),
  getChosenFactoryName: () => getString('chosenFactoryName'),
  setChosenFactoryName: (name: string | null) => setString('chosenFactoryName', name),

  getSystemType: () => getString('systemType', 'IMM') as SystemType,
  setSystemType: (type: string | null) => setString('systemType', type),
  isImmMode: () => AccountUtils.getSystemType() === 'IMM',
  isCncMode: (type: string | null = AccountUtils.getSystemType()) => type === 'CNC',
  isAssembleMode: (type: string | null = AccountUtils.getSystemType()) => type === 'ASSEMBLY',
  getSystemTypeName: (type: string | null) =>
    type === 'CNC' ? S.loaded.cnc_work_shop : type === 'ASSEMBLY' ? S.loaded.assy_work_shop : S.loaded.imm_work_shop,
  /** The factory's business types, joined by commas. */
  getAllSystemTypes: () => getString('allSystemTypes', 'IMM')!,
  setAllSystemTypes: (types: string | null) => setString('allSystemTypes', types),
  isHaveMode: (type: SystemType) => AccountUtils.getAllSystemTypes().includes(type),
  hasMoreBusinessExcludeAssembly: () => AccountUtils.isHaveMode('IMM') && AccountUtils.isHaveMode('CNC'),

  getLanguage: () => getString('language', 'ch')!,
  setLanguage: (language: string) => setString('language', language),
  isChinese: () => AccountUtils.getLanguage() === 'ch',

  getTaskShowType: () => getString(taskShowTypeKey(), '2')!,
  setTaskShowType: (type: string) => setString(taskShowTypeKey(), type),
  keyOfFunctions: () => keyPerUser('home_functions'),
  keyOfFunctionsVersion: () => keyPerUser('home_functions_version'),
  keyOfWorkFunctions: () => keyPerUser('work_functions'),

  getPushDeviceId: () => getString('push_device_id'),
  setPushDeviceId: (id: string | null) => setString('push_device_id', id),
  isRawMaterialLogin: () => getBool('rawMaterialLogin'),
  setRawMaterialLogin: (login: boolean) => setBool('rawMaterialLogin', login),

  isTestMode: () => getBool('testMode'),
  setTestModeEnable: (enable: boolean) => setBool('testMode', enable),
  getSelectDomainServerName: () => getString('chosen_domain_server', '正式环境')!,
  setSelectDomainServerName: (name: string) => setString('chosen_domain_server', name),

  /** Forgets the login on this phone. The phone number, the language and the display choices stay. */
  exitLogin() {
    for (const key of [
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
    ]) {
      setString(key, null);
    }
    void import('./hostAccount').then(({ tellHostOfLogout }) => tellHostOfLogout());
  },
};
