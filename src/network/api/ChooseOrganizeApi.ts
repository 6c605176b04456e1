/*
 * Asks for the people, companies and plant types to choose from, and for dialling codes. The codes
 * come from the account server: its address is awaited first and the path is joined on without a
 * slash, so the address has to end with one.
 */
import { SwitchServerUtil } from '@/account/SwitchServerUtil';
import { CompanyEntity, OrganizeEntity, SystemTypeEntity } from '@/entity/choose/OrganizeEntity';
import { OrgAreaEntity } from '@/entity/organisation/OrgAreaEntity';
import { Api } from '../Api';

export const ChooseOrganizeApi = {
  // `enabled` is fixed here, while `getOrganizeList` leaves it to the caller.
  getAllPeoples: () => Api.get('v2/GET/getAllPeoples', OrganizeEntity.list, { query: { enabled: 0 } }),
  getOrganizeList: (enabled: 0 | 1) => Api.get('v2/GET/getOrganizeList', CompanyEntity, { query: { enabled } }),
  getCompanySystemTypes: (factoryId: string | null) =>
    Api.get('v2/GET/getCompanySystemTypes', SystemTypeEntity.list, { query: { factoryId } }),

  /** The dialling codes to which the account server can send an SMS. */
  getAreaCodeSmsSupport: () =>
    Api.get(
      SwitchServerUtil.getDomainServerIp().then((server) => `${server}v2/GET/getAreaCodeSmsSupport`),
      OrgAreaEntity.list,
    ),
};
