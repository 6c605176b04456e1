import { DropDownItem, withNumber } from '@/entity/DropDownItem';
import { Api, type ApiRequest } from '../Api';
import { convert } from '../convert';

/** The server's lists of choices, by their `dropType`. */
export const DropType = {
  shifts: '2',
  colours: '12',
  processTypes: '18',
  departments: '26',
  roles: '27',
  callTypes: '28',
  stoppableMachines: '29',
  machinesByGroup: '34',
  machines: '35',
  moulds: '40',
} as const;

type DropType = (typeof DropType)[keyof typeof DropType];

export const DropDownApi = {
  getNormalDropdownOption: (dropType: DropType) =>
    Api.get(
      { imm: 'v2/GET/getNormalDropdownOption', other: 'nimbra_cnc_info_manage/v1/{type}/GET/getNormalDropdownOption' },
      DropDownItem.list,
      { query: { dropType } },
    ),
  /** The same for lists in which people look for numbers. */
  getNumberedOptions: (dropType: DropType): ApiRequest<DropDownItem[]> =>
    convert(DropDownApi.getNormalDropdownOption(dropType), ({ data, ...rest }) => ({
      ...rest,
      data: data && data.map(withNumber),
    })),
};
