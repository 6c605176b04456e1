import { DropDownItem } from '@/entity/DropDownItem';
import { Api } from '../Api';

/** The server's lists of choices, by their `dropType`. */
export const DropType = {
  shifts: '2',
  departments: '26',
  roles: '27',
  callTypes: '28',
  stoppableMachines: '29',
  machinesByGroup: '34',
  machines: '35',
} as const;

export const DropDownApi = {
  getNormalDropdownOption: (dropType: (typeof DropType)[keyof typeof DropType]) =>
    Api.get(
      { imm: 'v2/GET/getNormalDropdownOption', other: 'nimbra_cnc_info_manage/v1/{type}/GET/getNormalDropdownOption' },
      DropDownItem.list,
      { query: { dropType } },
    ),
};
