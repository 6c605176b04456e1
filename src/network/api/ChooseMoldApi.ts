/*
 * Builds the requests from which a user picks a mould: out of one list of all, by group, or by way
 * of a machine's tasks. Only the first reshapes its answer, through `convert`, to make one list
 * out of two.
 */
import { GroupEntity } from '@/entity/choose/GroupEntity';
import { MoldChoiceEntity, MoldEntity, TaskMoldEntity } from '@/entity/choose/MoldEntity';
import { Api } from '../Api';
import { convert } from '../convert';

export const ChooseMoldApi = {
  /** All moulds; those that make the product say so, and come first. */
  getMoulds: (productId?: string | null) =>
    convert(Api.get('v3/GET/getMoldListChoose', MoldChoiceEntity, { query: { productId } }), ({ data, ...answer }) => {
      // The flag is set on copies, so the records that were read stay unchanged; a missing list
      // counts as empty.
      const related = (data?.relativeMolds ?? []).map((mould) => ({ ...mould, associatedProduct: true }));
      // Without `data` the answer keeps its null or undefined, so a caller can tell that from an
      // empty list.
      return { ...answer, data: data && [...related, ...(data.otherMolds ?? [])] };
    }),

  getMoldGroupList: () => Api.get('v1/GET/getMoldGroupList', GroupEntity.list),
  getMoldListByGroupId: (groupId: string | null) =>
    Api.get('v1/GET/getMoldListByGroupId', MoldEntity.list, { query: { groupId } }),

  /** The moulds of a machine's tasks. */
  getMoldListForDevice: (machineId: string) =>
    Api.get('v2/GET/getMoldListForDeivce', TaskMoldEntity.list, { query: { deviceId: machineId } }),
};
