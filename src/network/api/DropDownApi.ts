import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { DropDownItem, withNumber } from '@/entity/DropDownItem';
import { Api, type ApiRequest } from '../Api';
import { convert } from '../convert';

/** The server's lists of choices, by their `dropType`. */
export const DropType = {
  shifts: '2',
  products: '5',
  defectReasons: '11',
  colors: '12',
  /** Those that have made something. */
  usedMoulds: '13',
  defectNumbers: '16',
  processTypes: '18',
  departments: '26',
  roles: '27',
  callTypes: '28',
  stoppableMachines: '29',
  /** Ways to reckon the equipment's effectiveness. */
  oeeTypes: '32',
  /** Where CNC machines count their pieces. */
  countingAddresses: '33',
  machinesByGroup: '34',
  machines: '35',
  /** Those of all plant types. */
  allMachines: '36',
  materials: '38',
  buckets: '39',
  moulds: '40',
} as const;

type DropType = (typeof DropType)[keyof typeof DropType];

const folders: Record<SystemType, string> = {
  IMM: 'v2',
  CNC: 'nimbra_cnc_info_manage/v1/cnc',
  ASSEMBLY: 'nimbra_cnc_info_manage/v1/assembly',
};

export const DropDownApi = {
  /** Of the account's plant type, unless given. */
  getNormalDropdownOption: (dropType: DropType, systemType = AccountUtils.getSystemType()) =>
    Api.get(`${folders[systemType]}/GET/getNormalDropdownOption`, DropDownItem.list, { query: { dropType } }),
  /** The same for lists in which people look for numbers. */
  getNumberedOptions: (dropType: DropType, systemType?: SystemType): ApiRequest<DropDownItem[]> =>
    convert(DropDownApi.getNormalDropdownOption(dropType, systemType), ({ data, ...rest }) => ({
      ...rest,
      data: data && data.map(withNumber),
    })),
};
