import { DvSpUtil } from '@/core_kit/DvSpUtil';

export type SystemType = 'IMM' | 'CNC' | 'ASSEMBLY';

const { getString, getBool, setString, setBool } = DvSpUtil;

/** Texts that are simply kept, each with its key: getToken() reads one, setToken(token) stores it, and null removes it. */
const texts = {
  Token: 'key',
  Phone: 'phone',
  UserId: 'userId',
  Username: 'username',
  Gender: 'gender',
  AreaCode: 'areaCode',
  PhonePlace: 'phonePlace',
  /** The factory that the user is connected to; a business type can have one of its own. */
  FactoryId: 'factoryId',
  FactoryName: 'factoryName',
  /** The factory as the user chose it from the list. */
  ChosenFactoryId: 'chosenFactoryId',
  ChosenFactoryName: 'chosenFactoryName',
  PushDeviceId: 'push_device_id',
};
type Name = keyof typeof texts;
type Texts = Record<`get${Name}`, () => string | null> & Record<`set${Name}`, (value: string | null) => void>;

const accessors = Object.fromEntries(
  Object.entries(texts).flatMap(([name, key]) => [
    [`get${name}`, () => getString(key)],
    [`set${name}`, (value: string | null) => setString(key, value)],
  ]),
) as Texts;

/** Who is signed in, where and as what. It all lives in the phone's preferences. */
export const AccountUtils = {
  ...accessors,
  isLogin: () => Boolean(accessors.getToken()),

  /** The address of the chosen factory's server; it ends in a slash. */
  getServerIp: () => (getString('serverIp') ?? '').replace(/\/?$/, '/'),
  setServerIp: (address: string | null) => setString('serverIp', address),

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
