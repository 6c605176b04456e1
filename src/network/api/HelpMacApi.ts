import { HelpMacEntity } from '@/entity/helpMac/HelpMacEntity';
import { AlarmRecordEntity, ChangeRecordEntity } from '@/entity/helpMac/HelpMacRecordEntity';
import { ItemDetailEntity } from '@/entity/helpMac/ItemDetailEntity';
import { OverviewEntity } from '@/entity/helpMac/OverviewEntity';
import { Api, type RequestOptions } from '../Api';

/** The auxiliary machines beside a machine: dryers, chillers, mould heaters. */
export const HelpMacApi = {
  getAuxiliariesAndStatus: (macId: string | null, options?: RequestOptions) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAuxiliariesAndStatus', HelpMacEntity.list, { query: { macId }, ...options }),

  getAnOverviewAuxiliaries: (macId: string | null, options?: RequestOptions) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAnOverviewAuxiliaries', OverviewEntity.list, { query: { macId }, ...options }),

  getDetailsTheAuxiliaries: (macId: string | null, auxiliaryId: string | null, options?: RequestOptions) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getDetailsTheAuxiliaries', ItemDetailEntity, {
      query: { macId, auxiliaryId },
      ...options,
    }),

  getModifyRecordAuxiliaryMacParameter: (auxiliaryId: string | null, pageIndex: number, options?: RequestOptions) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getModifyRecordAuxiliaryMacParameter', ChangeRecordEntity.list, {
      query: { pageIndex, auxiliaryId },
      ...options,
    }),

  getAlarmRecordAuxiliaryMac: (auxiliaryId: string | null, pageIndex: number, options?: RequestOptions) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAlarmRecordAuxiliaryMac', AlarmRecordEntity.list, {
      query: { pageIndex, auxiliaryId },
      ...options,
    }),
};
