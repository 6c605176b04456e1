import { HelpMacEntity } from '@/entity/helpMac/HelpMacEntity';
import { AlarmRecordEntity, ChangeRecordEntity } from '@/entity/helpMac/HelpMacRecordEntity';
import { ItemDetailEntity } from '@/entity/helpMac/ItemDetailEntity';
import { OverviewEntity } from '@/entity/helpMac/OverviewEntity';
import { Api } from '../Api';

/** The auxiliary machines beside a machine: dryers, chillers, mould heaters. */
export const HelpMacApi = {
  getAuxiliariesAndStatus: (macId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAuxiliariesAndStatus', HelpMacEntity.list, { query: { macId } }),

  getAnOverviewAuxiliaries: (macId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAnOverviewAuxiliaries', OverviewEntity.list, { query: { macId } }),

  getDetailsTheAuxiliaries: (macId: string | null, auxiliaryId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getDetailsTheAuxiliaries', ItemDetailEntity, {
      query: { macId, auxiliaryId },
    }),

  getModifyRecordAuxiliaryMacParameter: (auxiliaryId: string | null, pageIndex: number) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getModifyRecordAuxiliaryMacParameter', ChangeRecordEntity.list, {
      query: { pageIndex, auxiliaryId },
    }),

  getAlarmRecordAuxiliaryMac: (auxiliaryId: string | null, pageIndex: number) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAlarmRecordAuxiliaryMac', AlarmRecordEntity.list, {
      query: { pageIndex, auxiliaryId },
    }),
};
