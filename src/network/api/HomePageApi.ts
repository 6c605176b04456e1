/*
 * Asks for what the home screen shows: the unread count, the machine groups, the machines of a
 * group and the user's choice of machines. Requests whose path depends on the kind of plant hand
 * `Api` an `imm` path and an `other` one, in which `{type}` is literal text and not an
 * interpolation.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { entity, text } from '@/core_kit/json/entity';
import { DeviceShowEntity } from '@/entity/display/DeviceShowEntity';
import { DeviceGroupEntity } from '@/entity/home/DeviceGroupEntity';
import { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import { Api } from '../Api';

const info = 'nimbra_cnc_info_manage/';
const machineList = { IMM: 'machineList', CNC: 'cncMachineList', ASSEMBLY: 'assemblyMachineList' };

/** The home shell and its machine list. */
export const HomePageApi = {
  getQtyUnreadMsg: () => Api.get('v2/GET/getQtyUnreadMsg', entity({ unReadQty: text })),

  // The system type is read at each call, so a change of it shows in the next request. A type that
  // the table lacks asks for "machineList", as IMM does.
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
