import { GroupEntity } from '@/entity/choose/GroupEntity';
import { ProductColorsEntity } from '@/entity/choose/ProductColorEntity';
import { ProductChoiceEntity, ProductEntity } from '@/entity/choose/ProductEntity';
import { RouteEntity } from '@/entity/choose/RouteEntity';
import { Api } from '../Api';

export const ChooseProductApi = {
  getProductGroupList: () => Api.get('v4/{type}/GET/getProductGroupList', GroupEntity.list),
  getProductListByGroupId: (groupId: string | null, mouldId?: string | null) =>
    Api.get('v4/{type}/GET/getProductListByGroupId', ProductEntity.list, { query: { groupId, moldId: mouldId } }),

  /** All products, those of the mould first. `filterBom` "1" asks for those that are put together from others, "0" for the rest. */
  getSelectProductList: ({ mouldId, filterBom }: { mouldId?: string | null; filterBom?: '0' | '1' }) =>
    Api.get({ imm: 'v4/imm/GET/getProductListChoose', other: 'v4/{type}/GET/getProductList' }, ProductChoiceEntity, {
      query: { moldId: mouldId, filterBom },
    }),

  getColorTheProductAssociation: (productId: string | null | undefined) =>
    Api.get('v4/{type}/GET/getColorTheProductAssociation', ProductColorsEntity, { query: { productId } }),

  /** `examFilter` "1" leaves out the routes that nobody has approved. */
  getTddocRouteListAll: (query: { productId?: string | null; examFilter?: '1' }) =>
    Api.get(
      {
        cnc: 'nimbra_cnc_info_manage/v2/cnc/GET/getTddocRouteList',
        other: 'nimbra_cnc_info_manage/v2/assembly/GET/getTddocRouteList',
      },
      RouteEntity.list,
      { query },
    ),
};
