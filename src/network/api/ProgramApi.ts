import { LsCloudPanEntity, ProgramFileEntity } from '@/entity/cloudPan/CloudFileEntities';
import { Api } from '../Api';

/** The disk with the programs of CNC machines. */
export const ProgramApi = {
  getRecent: (page: number) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/getRecentUploadProgram', ProgramFileEntity.list, { query: { page } }),
  /** The outermost folder has an empty id. */
  getFiles: (page: number, parentId: string, searchContent: string) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/getProgramCloudDisk', LsCloudPanEntity.list, {
      query: { parentId, page, searchContent },
    }),
};
