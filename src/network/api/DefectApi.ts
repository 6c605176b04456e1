import { entity, text } from '@/core_kit/json/entity';
import { DefectiveDetailModel } from '@/entity/defect/DefectiveDetailModel';
import { type DefectRecordEntity, DefectRecordsEntity } from '@/entity/defect/DefectRecordEntity';
import { choosable, listOrNone } from '@/entity/fields';
import { TaskModel } from '@/entity/task/TaskModel';
import { TaskStepEntity } from '@/entity/task/TaskStepEntity';
import { Api, type ApiRequest, type Values } from '../Api';
import { convert } from '../convert';
import { DropType } from './DropDownApi';
import { infoPath } from './infoPath';
import { producePath } from './producePath';

/** One answer of a list. In moulding plants, why and how many stands apart, in the same order. */
export const defectsOf = (request: ApiRequest<DefectRecordsEntity>): ApiRequest<DefectRecordEntity[]> =>
  convert(request, (response) => {
    const { generalPage, dataArray, rejectsList } = response.data ?? DefectRecordsEntity.read({});
    return {
      ...response,
      generalPage,
      data: dataArray?.map((defect, i) => ({ ...defect, ...rejectsList?.[i] })) ?? [],
    };
  });

/** Products that are no good. */
export const DefectApi = {
  getQualityList: (query: Values & { page: number }) =>
    defectsOf(Api.get(producePath('GET/getQualityList'), DefectRecordsEntity, { query })),
  /** What can be wrong with a product; in assembly plants after a step. */
  getReasons: (procedureId: string | null) =>
    Api.get(infoPath('GET/getNormalDropdownOption'), entity(choosable('dropid', 'name')).list, {
      query: { dropType: DropType.defectReasons, procedureId },
      showLoading: true,
    }),
  /** What a machine is working on. */
  getAListTasksOnMac: (machineId: string | null) =>
    Api.get(producePath('GET/getAListTasksOnMac'), listOrNone(TaskModel), { query: { macId: machineId } }),
  /** The shift that is on duty, and the day that its production counts for. */
  getCurrentShift: () => Api.get('v2/GET/getCurrentShift', entity({ shiftName: text, shiftId: text, produceDate: text })),
  /** The steps of an assembly task. */
  getProcessListByTaskNo: (taskNo: string | null) =>
    Api.get('nimbra_cnc_produce_task/v1/assembly/GET/getProcessListByTaskNo', TaskStepEntity.list, {
      query: { taskNo },
      showLoading: true,
    }),

  qualityTypeIn: (form: Values) => Api.post(producePath('POST/qualityTypeIn', 'v3'), undefined, { form, showLoading: true }),
  qualityDetails: (rejectsId: string) =>
    Api.get(producePath('GET/qualityDetails'), DefectiveDetailModel, { query: { rejectsId }, showLoading: true }),
  editBadProductDetail: (form: Values) =>
    Api.post(producePath('POST/editBadProductDetail'), undefined, { form, showLoading: true, isRepeatable: true }),
  deleteBadRecord: (recordId: string) =>
    Api.post(producePath('POST/deleteBadRecord'), undefined, { form: { recordId }, showLoading: true }),
};
