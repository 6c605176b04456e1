/*
 * Asks for what a process is put together from: procedures, spare parts and the program files on a
 * disk. The filters that may be null go into the query as they are given.
 */
import { FileItemEntity } from '@/entity/choose/FileItemEntity';
import { ProcedureEntity } from '@/entity/choose/ProcedureEntity';
import { SparePartCategoryEntity } from '@/entity/choose/SparePartEntity';
import { Api } from '../Api';

interface ProgramQuery {
  /** The folder, "0" for the outermost one. */
  programId: string;
  searchContent?: string;
  productId?: string | null;
  machineId?: string | null;
  procedureId?: string | null;
}

export const ChooseProcessApi = {
  // Assembly plants have a path of their own; `other` covers the remaining plant types.
  getProcedureList: () =>
    Api.get(
      {
        assembly: 'nimbra_cnc_info_manage/v1/assembly/GET/getProcedureList',
        other: 'nimbra_cnc_info_manage/v1/cnc/GET/getProcedureList',
      },
      ProcedureEntity.list,
    ),

  /** The spare parts of a machine or a mould. */
  getSparePartChooseList: (macOrMoldId: string | null, sysType: string | null) =>
    Api.get('v1/GET/getSparePartChooseList', SparePartCategoryEntity.list, { query: { macOrMoldId, sysType } }),

  // `productId` is taken out of the query because the server knows it as `partId`: product "7" in
  // folder "0" gives `partId` "7", `programId` "0" and the page.
  getProgramDiskList: ({ productId, ...query }: ProgramQuery, pageIndex: number) =>
    Api.get('nimbra_cnc_info_manage/v1/cnc/GET/programDiskList', FileItemEntity.list, {
      query: { partId: productId, ...query, pageIndex },
    }),
};
