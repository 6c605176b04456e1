import { AccountUtils } from '@/account/AccountUtils';
import { ContentShowEntity } from '@/entity/display/ContentShowEntity';
import { Api } from '../Api';
import { infoPath } from './infoPath';

/** What the machine list shows, as each user has chosen. */
export const DisplaySettingsApi = {
  homePageMachineListSetGet: () =>
    Api.get(infoPath('GET/homePageMachineListSetGet'), ContentShowEntity, {
      query: { ifNew: AccountUtils.isImmMode() ? 1 : null },
      showLoading: true,
    }),

  /** Ids of fields: one for each end of the card, and those in the middle, joined by commas. */
  homePageMachineListShowSet: (T1: string | null | undefined, T2: string, T3: string | null | undefined) =>
    Api.post(infoPath('POST/homePageMachineListShowSet'), undefined, {
      form: { T1, T2, T3 },
      showLoading: true,
    }),

  /** Shows or hides one machine, or with `isAllOpt` all of them: "1" shows, "0" hides. */
  customMacDisplay: (change: { machineId: string | null; show: '0' | '1' } | { isAllOpt: '0' | '1' }) =>
    Api.post(infoPath('POST/customMacDisplay', 'v3'), undefined, {
      form: 'isAllOpt' in change ? change : { data: JSON.stringify({ deviceId: change.machineId, show: change.show }) },
      showLoading: true,
    }),
};
