import { AccountUtils } from '@/account/AccountUtils';
import { entity, flagOrFalse, int, listOf, text } from '@/core_kit/json/entity';
import { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import { CustomEntity } from '@/entity/CustomEntity';
import {
  GetBatchDetailsProductionInfoEntity,
  GetEmploymentRecordsDetailsEntity,
  ReportRecordEntity,
} from '@/entity/reportWork/ReportEntities';
import { TaskStepEntity } from '@/entity/task/TaskStepEntity';
import { Api, type ApiRequest, type Values } from '../Api';
import type { ApiResponse } from '../ApiResponse';
import { convert } from '../convert';
import { producePath } from './producePath';

/** Some lists say how many pages there are beside their records. */
const paged = <T>({ data, ...response }: ApiResponse<{ generalPage: number | null; records: T[] | null }>) => ({
  ...response,
  data: data?.records ?? [],
  generalPage: data?.generalPage ?? response.generalPage,
});
const Reports = entity({ generalPage: int, records: listOf(ReportRecordEntity) });
const ProductionRecords = entity({ generalPage: int, records: listOf(ProductionRecordEntity) });

/** What people report of their work. */
export const ReportWorkApi = {
  /** How the plant counts what is reported: "0" by quantity, "1" by weight, "2" by package. */
  getProduceReportEntryMode: () => Api.get(producePath('GET/getProduceReportEntryMode'), listOf(text)),
  /** The fields that the plant has added. */
  getProduceReportEntryCustom: () => Api.get(producePath('GET/getProduceReportEntryCustom', 'v1'), CustomEntity.list),
  /** The steps of an assembly task. */
  listProcessByTaskNo: (taskNo: string | null) =>
    Api.get('nimbra_cnc_produce_task/v1/assembly/GET/listProcessByTaskNo', TaskStepEntity.list, {
      query: { taskNo },
    }),

  /** What is known of a task's products: grams a piece, pieces a box. */
  getTaskDetailInfo: (taskNo: string) =>
    Api.get(
      producePath('GET/getTaskDetailInfo'),
      entity({ planNo: text, productName: text, productWeight: text, unitPackage: text }),
      { query: { taskNo } },
    ),

  /** What was made in a time, and what has been reported of it. */
  getReportProductionRecords: (query: Values): ApiRequest<ProductionRecordEntity[]> =>
    AccountUtils.isImmMode()
      ? convert(Api.get('v2/GET/getReportProductionRecords', ProductionRecords, { query }), paged)
      : Api.get('nimbra_cnc_produce_task/v1/{type}/GET/getReportProductionRecords', ProductionRecordEntity.list, { query }),
  getJobDetailsProductionInfo: (productionRecordId: string | null) =>
    Api.get(producePath('GET/getJobDetailsProductionInfo'), ProductionRecordEntity, { query: { productionRecordId } }),
  getReportRecordOfProduce: (recordId: string | null) =>
    Api.get(producePath('GET/getReportRecordOfProduce'), ReportRecordEntity.list, { query: { recordId } }),

  /** In moulding plants: whether the task then has more than it wants. */
  checkReportNum: (form: Values) =>
    Api.post('v1/POST/checkReportNum', entity({ taskQty: text, overQty: int }), {
      form,
      onlyAsks: true,
      showLoading: true,
    }),
  /** In the others: what there is to say about it, and whether it is refused. */
  checkProcess: (form: Values) =>
    Api.post('nimbra_cnc_produce_task/v1/{type}/POST/checkProcess', entity({ tips: text, isEnable: text }), {
      form,
      onlyAsks: true,
      showLoading: true,
    }),
  addReportingWork: (form: Values) =>
    Api.post(producePath('POST/addReportingWork', 'v4'), undefined, { form, showLoading: true }),
  addNoRecordReportWork: (form: Values) =>
    Api.post(producePath('POST/addNoRecordReportWork'), undefined, { form, showLoading: true }),

  // Several production records at once, in moulding plants.
  getBatchDetailsProductionInfo: (productionRecordIds: string) =>
    Api.get('v1/GET/getBatchDetailsProductionInfo', GetBatchDetailsProductionInfoEntity.list, {
      query: { productionRecordIds },
      showLoading: true,
    }),
  checkBatchProductReportDetail: (reportData: string) =>
    Api.post('v1/POST/checkBatchProductReportDetail', entity({ isCheck: flagOrFalse, remindText: text }), {
      form: { reportData },
      onlyAsks: true,
      showLoading: true,
    }),
  addReportingWorkBatch: (form: Values) => Api.post('v1/POST/addReportingWorkBatch', undefined, { form, showLoading: true }),

  getEmploymentRecordsDetails: (recordId: string) =>
    Api.get(producePath('GET/getEmploymentRecordsDetails', 'v3'), GetEmploymentRecordsDetailsEntity, { query: { recordId } }),
  editReportingWork: (form: Values) =>
    Api.post(producePath('POST/editReportingWork', 'v3'), undefined, { form, showLoading: true, isRepeatable: true }),
  reportToWorkCheck: (recordId: string, pass: boolean, remark: string) =>
    Api.post(producePath('POST/reportToWorkCheck'), undefined, {
      form: { recordId, remark: remark || null, pass: pass ? '1' : '0' },
      showLoading: true,
    }),
  reportToWorkCounterAudit: (recordId: string, remark: string) =>
    Api.post(producePath('POST/ReportToWorkCounterAudit'), undefined, { form: { recordId, remark }, showLoading: true }),
  deleteEntryRecord: (recordId: string) =>
    Api.post(producePath('POST/deleteEntryRecord'), undefined, { form: { recordId }, showLoading: true }),

  /** Reports of all plants: the user's own, `reportingType` "0", or everybody's, "1". */
  getEmploymentRecords: (query: Values) => convert(Api.get(producePath('GET/getEmploymentRecords'), Reports, { query }), paged),
  /** Those of a moulding plant by their state: the history, asked in the words of that list. */
  getReportRecordList: (query: Values) =>
    ReportWorkApi.getEmploymentRecords({ reportingType: query.isMineReport === '1' ? '0' : '1', ...query }),
};
