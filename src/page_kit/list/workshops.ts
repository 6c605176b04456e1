import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { FactoryApi } from '@/network/api/FactoryApi';
import { convert } from '@/network/convert';
import { S } from '@/resources/S';
import { getSystemTypeName } from '../record/getSystemTypeName';
import { optionsBy, optionsOf } from './optionsOf';

/** What the servers of repairs and maintenance call the workshops. */
export const allWorkshops = '0';
const codes: Record<SystemType, string> = { IMM: '1', CNC: '2', ASSEMBLY: '3' };

export const workshopType = (code: string) => (Object.keys(codes) as SystemType[]).find((type) => codes[type] === code);

export const workshopFor = (type: SystemType) => ({ title: getSystemTypeName(type), titleId: codes[type] });
export const workshopOptions = () => [
  { title: S.loaded.all_workshop, titleId: allWorkshops },
  workshopFor('IMM'),
  workshopFor('CNC'),
];

/** Where a factory has moulding and CNC machines, those who work there see both. */
export const seesAllWorkshops = () => AccountUtils.hasMoreBusinessExcludeAssembly() && !AccountUtils.isAssembleMode();
/** Where the user begins. */
export const ownWorkshop = () => (seesAllWorkshops() ? workshopOptions()[0]! : workshopFor(AccountUtils.getSystemType()));

function getMachines(workshop: string) {
  const type = workshopType(workshop);
  return DropDownApi.getNumberedOptions(type ? DropType.machines : DropType.allMachines, type);
}
/** The machines of the chosen workshop. */
export const machinesOf = (page: DvPageController, workshop: () => string) =>
  optionsBy(workshop, (code) => optionsOf(page, getMachines(code), S.loaded.all_devices));

/** Those of the factory, for a row of a form. */
export const getWorkshops = () =>
  convert(FactoryApi.getCompanySystemTypes(AccountUtils.getFactoryId(), AccountUtils.getPhone()), ({ data, ...response }) => {
    const workshops = data?.filter(({ systemType }) => systemType === 'IMM' || systemType === 'CNC') ?? [];
    return { ...response, data: workshops.map(({ systemType: id, systemTypeName: name }) => ({ id, name })) };
  });
