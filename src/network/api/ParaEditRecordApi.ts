import { AccountUtils } from '@/account/AccountUtils';
import { type ParamEditRecord, ParamEditRecordCNCEntity, ParamEditResponse } from '@/entity/record/ParamEditRecordEntity';
import { Api, type ApiRequest, type Values } from '../Api';
import { convert } from '../convert';

export const ParaEditRecordApi = {
  /** What was changed on the machines, the latest first. `machineId` is a machine or a group of them. */
  getChanges: (query: Values): ApiRequest<ParamEditRecord[]> => {
    if (AccountUtils.isCncMode()) {
      const path = 'nimbra_cnc_info_manage/v1/cnc/GET/getCncMachineParaList';
      return Api.get(path, ParamEditRecordCNCEntity.list, { query });
    }
    return convert(Api.get('v2/GET/parametricModifierList', ParamEditResponse, { query }), ({ data, ...rest }) => ({
      ...rest,
      data: data?.data ?? null,
      generalPage: data?.generalPage ?? 0,
    }));
  },
};
