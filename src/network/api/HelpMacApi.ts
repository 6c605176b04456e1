/*
 * Reads the state, the details and the histories of auxiliary machines by GET, each answer being
 * parsed by the entity given beside its path. A machine's id goes out as `macId`, while the two
 * histories ask by the auxiliary's id alone. Nothing is kept between calls, so whoever pages
 * through a history has to count the pages.
 */
import { HelpMacEntity } from '@/entity/auxiliary/HelpMacEntity';
import { AlarmRecordEntity, ChangeRecordEntity } from '@/entity/auxiliary/HelpMacRecordEntity';
import { ItemDetailEntity } from '@/entity/auxiliary/ItemDetailEntity';
import { OverviewEntity } from '@/entity/auxiliary/OverviewEntity';
import { Api } from '../Api';

/** The auxiliary machines beside a machine: dryers, chillers, mould heaters. */
export const HelpMacApi = {
  getAuxiliariesAndStatus: (machineId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAuxiliariesAndStatus', HelpMacEntity.list, { query: { macId: machineId } }),

  getAnOverviewAuxiliaries: (machineId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getAnOverviewAuxiliaries', OverviewEntity.list, { query: { macId: machineId } }),

  // Takes both ids and parses one record, where the other requests here parse lists.
  getDetailsTheAuxiliaries: (machineId: string | null, auxiliaryId: string | null) =>
    Api.get('nimbra_equ_rinfo/v2/GET/getDetailsTheAuxiliaries', ItemDetailEntity, {
      query: { macId: machineId, auxiliaryId },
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
