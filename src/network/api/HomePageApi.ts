import { AccountUtils } from '@/account/AccountUtils';
import { entity, text } from '@/core_kit/json/entity';
import { DeviceGroupEntity } from '@/entity/home/DeviceGroupEntity';
import { DeviceShowEntity } from '@/entity/home/DeviceShowEntity';
import { GetCompanySystemTypesEntity } from '@/entity/home/GetCompanySystemTypesEntity';
import { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import { ServerAddressEntity } from '@/entity/home/ServerAddressEntity';
import { Api } from '../Api';

const info = 'nimbra_cnc_info_manage/';
const machineList = { IMM: 'machineList', CNC: 'cncMachineList', ASSEMBLY: 'assemblyMachineList' };

/** The home shell and its machine list. */
export const HomePageApi = {
  /** The user's factories, as the connected factory's server knows them. */
  serverAddress: (phone: string | null) =>
    Api.get('v1/GET/serverAddress', ServerAddressEntity.list, {
      query: { phone, comType: 0 },
      askAhead: 'factories',
    }),

  getCompanySystemTypes: (factoryId: string | null, account: string | null) =>
    Api.get('v2/GET/getCompanySystemTypes', GetCompanySystemTypesEntity.list, {
      query: { factoryId, account },
      askAhead: 'types',
    }),

  getQtyUnreadMsg: () => Api.get('v2/GET/getQtyUnreadMsg', entity({ unReadQty: text })),

  getListGroups: () =>
    Api.get({ imm: 'v3/GET/listGroups', other: `${info}v3/{type}/GET/listGroups` }, DeviceGroupEntity.list, {
      query: { moduleType: machineList[AccountUtils.getSystemType()] ?? machineList.IMM },
      askAhead: 'groups',
    }),

  getHomePageMachineList: (groupId: string | undefined) =>
    Api.get({ imm: 'v2/GET/homePageMachineList', other: `${info}v1/{type}/GET/homePageMachineList` }, HomeDeviceEntity.list, {
      query: { groupId },
      askAhead: 'machines',
    }),

  /** Which machines the user wants in the list. */
  getCustomMacDisplay: () =>
    Api.get({ imm: 'v3/GET/getCustomMacDisplay', other: `${info}v1/{type}/GET/getCustomMacDisplay` }, DeviceShowEntity.list, {
      showLoading: true,
    }),
};
