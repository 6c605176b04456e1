import { AccountUtils } from '@/account/AccountUtils';
import { entity, text } from '@/core_kit/json/entity';
import { DeviceGroupEntity } from '@/entity/home/DeviceGroupEntity';
import { DeviceShowEntity } from '@/entity/home/DeviceShowEntity';
import { GetCompanySystemTypesEntity } from '@/entity/home/GetCompanySystemTypesEntity';
import { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import { ServerAddressEntity } from '@/entity/home/ServerAddressEntity';
import { Api, type RequestOptions } from '../Api';

const info = 'nimbra_cnc_info_manage/';
const machineList = { IMM: 'machineList', CNC: 'cncMachineList', ASSEMBLY: 'assemblyMachineList' };

/** The home shell and its machine list. */
export const HomePageApi = {
  /** The user's factories, as the connected factory's server knows them. */
  serverAddress: (phone: string | null, options?: RequestOptions) =>
    Api.get('v1/GET/serverAddress', ServerAddressEntity.list, {
      query: { phone, comType: 0 },
      askAhead: 'factories',
      ...options,
    }),

  getCompanySystemTypes: (factoryId: string | null, account: string | null, options?: RequestOptions) =>
    Api.get('v2/GET/getCompanySystemTypes', GetCompanySystemTypesEntity.list, {
      query: { factoryId, account },
      askAhead: 'types',
      ...options,
    }),

  getQtyUnreadMsg: (options?: RequestOptions) => Api.get('v2/GET/getQtyUnreadMsg', entity({ unReadQty: text }), options),

  getListGroups: (options?: RequestOptions) =>
    Api.get({ imm: 'v3/GET/listGroups', other: `${info}v3/{type}/GET/listGroups` }, DeviceGroupEntity.list, {
      query: { moduleType: machineList[AccountUtils.getSystemType()] ?? machineList.IMM },
      askAhead: 'groups',
      ...options,
    }),

  getHomePageMachineList: (groupId: string | undefined, options?: RequestOptions) =>
    Api.get({ imm: 'v2/GET/homePageMachineList', other: `${info}v1/{type}/GET/homePageMachineList` }, HomeDeviceEntity.list, {
      query: { groupId },
      askAhead: 'machines',
      ...options,
    }),

  /** Which machines the user wants in the list. */
  getCustomMacDisplay: (options?: RequestOptions) =>
    Api.get({ imm: 'v3/GET/getCustomMacDisplay', other: `${info}v1/{type}/GET/getCustomMacDisplay` }, DeviceShowEntity.list, {
      showLoading: true,
      ...options,
    }),
};
