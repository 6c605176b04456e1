import { GroupEntity } from '@/entity/choose/GroupEntity';
import { MoldChoiceEntity, MoldEntity, TaskMoldEntity } from '@/entity/choose/MoldEntity';
import { Api } from '../Api';

export const ChooseMoldApi = {
  /** All moulds; those that make the product stand apart. */
  getMoldListChoose: (productId?: string | null) =>
    Api.get('v3/GET/getMoldListChoose', MoldChoiceEntity, { query: { productId } }),

  getMoldGroupList: () => Api.get('v1/GET/getMoldGroupList', GroupEntity.list),
  getMoldListByGroupId: (groupId: string | null) =>
    Api.get('v1/GET/getMoldListByGroupId', MoldEntity.list, { query: { groupId } }),

  /** The moulds of a machine's tasks. */
  getMoldListForDevice: (machineId: string) =>
    Api.get('v2/GET/getMoldListForDeivce', TaskMoldEntity.list, { query: { deviceId: machineId } }),
};
