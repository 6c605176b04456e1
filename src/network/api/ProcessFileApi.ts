import { flagOrFalse } from '@/core_kit/json/entity';
import { ApplyModuleEntity } from '@/entity/cloudPan/ApplyModuleEntity';
import { ProcessFileGroupEntity } from '@/entity/cloudPan/CloudFileEntities';
import { ProcessFileCategoryEntity, ProcessFileDetailEntity } from '@/entity/cloudPan/ProcessFileDetailEntity';
import { Api, type Values } from '../Api';
import { infoPath } from './infoPath';

type Id = string | null;

/** The documents about how something is made, used or looked after. */
export const ProcessFileApi = {
  /** In groups: `sectionType` says by what. */
  getGroups: (sectionType: number) =>
    Api.get(infoPath('GET/getCratfDataList'), ProcessFileGroupEntity.list, { query: { sectionType } }),
  getDetail: (craftId: Id) => Api.get(infoPath('GET/getProcessInfoDetails'), ProcessFileDetailEntity, { query: { craftId } }),
  getCategories: () => Api.get(infoPath('GET/getCraftCategory'), ProcessFileCategoryEntity.list),
  /** The kinds of work in which moulding plants offer documents. */
  getModules: () => Api.get('v2/GET/getTdDocModules', ApplyModuleEntity.list),

  /** Whether another document has this title. */
  isTitleKnown: (title: string, craftId: Id) =>
    Api.get(infoPath('GET/checkTdDocTitle'), flagOrFalse, { query: { title, craftId }, showErrorMsg: false }),
  add: (form: Values) => Api.post(infoPath('POST/addProcessData'), undefined, { form, showLoading: true }),
  edit: (form: Values) => Api.post(infoPath('POST/editProcessData'), undefined, { form, showLoading: true, isRepeatable: true }),
  delete: (craftId: Id) => Api.post(infoPath('POST/deleteProcessData'), undefined, { form: { craftId }, showLoading: true }),
};
