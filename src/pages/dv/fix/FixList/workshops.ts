import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { getSystemTypeName } from '@/page_kit/record/getSystemTypeName';
import { S } from '@/resources/S';

/** What the server of repairs calls the workshops. */
export const allWorkshops = '0';
const codes: Record<SystemType, string> = { IMM: '1', CNC: '2', ASSEMBLY: '3' };

export const workshopType = (code: string) => (Object.keys(codes) as SystemType[]).find((type) => codes[type] === code);

const optionFor = (type: SystemType) => ({ title: getSystemTypeName(type), titleId: codes[type] });
export const workshopOptions = () => [
  { title: S.loaded.all_workshop, titleId: allWorkshops },
  optionFor('IMM'),
  optionFor('CNC'),
];

/** Where a factory has moulding and CNC machines, those who work there see both. */
export const seesAllWorkshops = () => AccountUtils.hasMoreBusinessExcludeAssembly() && !AccountUtils.isAssembleMode();
/** Where the user begins. */
export const ownWorkshop = () => (seesAllWorkshops() ? workshopOptions()[0]! : optionFor(AccountUtils.getSystemType()));
