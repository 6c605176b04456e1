import { RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { CraftDataDetailEntity } from '@/entity/cloudPan/CraftDataDetailEntity';
import { Api } from '../Api';
import { infoPath } from './infoPath';

/** Documents and machine parameters that say how something is made. */
export const ProcessDataApi = {
  /** The documents of a module that are about a product, a machine or a mould; moulding plants have them. */
  getModuleProcessDataList: ({
    productId,
    machineId,
    mouldId,
    moduleCode,
  }: { moduleCode: string } & Partial<Record<'productId' | 'machineId' | 'mouldId', string | null>>) =>
    Api.get('v2/GET/getModuleProcessDataList', CraftDataDetailEntity.list, {
      query: { moduleCode, partId: productId, macId: machineId, moldId: mouldId },
      showLoading: true,
    }),
  /** The documents of a task. */
  getProcessDataList: (taskNo: string | null) =>
    Api.get(infoPath('GET/getProcessDataList'), CraftDataDetailEntity.list, {
      query: { taskNo: taskNo ?? '' },
      showLoading: true,
    }),
  getProcessParametersForTask: (taskNo: string | null) =>
    Api.get('v2/GET/getProcessParametersForTask', RecentUploadEntity.list, {
      query: { taskNo: taskNo ?? '' },
      needsNoCode: true,
    }),
};
