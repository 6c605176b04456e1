import { DvSpUtil } from '@/core_kit/DvSpUtil';

export type SystemType = 'IMM' | 'CNC' | 'ASSEMBLY';

const { getString, getBool, setString, setBool } = DvSpUtil;

/** Who is signed in, where and as what. It all lives in the phone's preferences. */
export const AccountUtils = {
  getToken: () => getString('key'),
  setToken: (value: string | null) => setString('key', value),
  getPhone: () => getString('phone'),
  setPhone: (value: string | null) => setString('phone', value),
  getUserId: () => getString('userId'),
  setUserId: (value: string | null) => setString('userId', value),
  getUsername: () => getString('username'),
  setUsername: (value: string | null) => setString('username', value),
  getGender: () => getString('gender'),
  setGender: (value: string | null) => setString('gender', value),
  getAreaCode: () => getString('areaCode'),
  setAreaCode: (value: string | null) => setString('areaCode', value),
  /** How many digits a phone has there; the shortest and the longest, where that varies. */
  getPhonePlace: () => getString('phonePlace'),
  setPhonePlace: (value: string | null) => setString('phonePlace', value),
  /** The factory that the user is connected to; a business type can have one of its own. */
  getFactoryId: () => getString('factoryId'),
  setFactoryId: (value: string | null) => setString('factoryId', value),
  getFactoryName: () => getString('factoryName'),
  setFactoryName: (value: string | null) => setString('factoryName', value),
  /** The factory as the user chose it from the list. */
  getChosenFactoryId: () => getString('chosenFactoryId'),
  setChosenFactoryId: (value: string | null) => setString('chosenFactoryId', value),
  setChosenFactoryName: (value: string | null) => setString('chosenFactoryName', value),
  getPushDeviceId: () => getString('push_device_id'),
  setPushDeviceId: (value: string | null) => setString('push_device_id', value),
  isLogin: () => Boolean(AccountUtils.getToken()),

  /** The address of the chosen factory's server; it ends in a slash. */
  getServerIp: () => (getString('serverIp') ?? '').replace(/\/?$/, '/'),
  setServerIp: (address: string | null) => setString('serverIp', address),

  /** Tells one factory and plant type from another. */
  getPlace: () => [AccountUtils.getServerIp(), AccountUtils.getFactoryId(), AccountUtils.getSystemType()].join(),

  getAvatar: (phone: string | null) => (phone ? getString(`avatar${phone}`) : null),
  setAvatar(phone: string | null, avatar: string | null) {
    if (phone) setString(`avatar${phone}`, avatar);
  },
  getBindWx: () => getBool('isBindWx'),
  setBindWx: (bound: boolean) => setBool('isBindWx', bound),

  getSystemType: () => getString('systemType', 'IMM') as SystemType,
  setSystemType: (type: string | null) => setString('systemType', type),
  isImmMode: () => AccountUtils.getSystemType() === 'IMM',
  isCncMode: (type: string | null = AccountUtils.getSystemType()) => type === 'CNC',
  isAssembleMode: (type: string | null = AccountUtils.getSystemType()) => type === 'ASSEMBLY',
  /** The factory's business types, joined by commas. */
  getAllSystemTypes: () => getString('allSystemTypes', 'IMM')!,
  setAllSystemTypes: (types: string | null) => setString('allSystemTypes', types),
  isHaveMode: (type: SystemType) => AccountUtils.getAllSystemTypes().includes(type),
  hasMoreBusinessExcludeAssembly: () => AccountUtils.isHaveMode('IMM') && AccountUtils.isHaveMode('CNC'),

  getLanguage: () => getString('language', 'ch')!,
  setLanguage: (language: string) => setString('language', language),
  isChinese: () => AccountUtils.getLanguage() === 'ch',
};
