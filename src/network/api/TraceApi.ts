import { DateBackEntity, ListRetrospectEntity } from '@/entity/trace/TraceEntities';
import { Api } from '../Api';

/** All plants ask the assembly paths. */
const pathOf = (operation: string) => `nimbra_cnc_produce_task/v1/assembly/GET/${operation}`;

/** Finds single pieces, and what they have gone through. */
export const TraceApi = {
  /** Pieces by their codes, or by that of the box that they were packed into. */
  listRetrospect: (keyWord: string, pageIndex: number) =>
    Api.get(pathOf('listRetrospect'), ListRetrospectEntity.list, { query: { keyWord, pageIndex } }),

  /** A box has no product code, and is called by its own. */
  productRetrospect: (
    { productCode, packingCode, productOnlyUUID, taskNo }: ListRetrospectEntity,
    retrospectType: string,
    isPacked: boolean,
  ) =>
    Api.get(pathOf('productRetrospect'), DateBackEntity, {
      query: {
        productCode: productCode ?? '',
        packingCode: isPacked && !productCode ? packingCode : undefined,
        retrospectType,
        productOnlyUUID: productOnlyUUID ?? '',
        taskNo: taskNo ?? '',
      },
    }),
};
