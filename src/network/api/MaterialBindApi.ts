import { entity, flagOrFalse, listOf, named, text } from '@/core_kit/json/entity';
import { listOrNone } from '@/entity/fields';
import { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import { SelectMaterialEntity } from '@/entity/material/SelectMaterialEntity';
import {
  BarrelEntity,
  type BindingPlace,
  MaterialBannerDetailEntity,
  MaterialBarrelBindEntity,
  MaterialTaskBindEntity,
  MaterialTaskDetailEntity,
  ProduceEntity,
} from '@/entity/materialBinding/BindingEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import type { LabelQuery } from './MaterialLabelApi';
import { producePath } from './producePath';

/** How the server names a binding, beside what the material is bound to. */
interface Sign {
  bucketBindingSign: string | null;
}
/** A label as it was scanned; a printed one also says how it was mounted. */
export type ScannedLabel = Required<LabelQuery> & { mount?: string };
type TaskBinding = Sign & { taskNo: string | null; produceId?: string | null };
type BucketBinding = Sign & { bucketId: string | null };

const loading = { showLoading: true };
const question = { ...loading, onlyAsks: true };

const isTask = (place: BindingPlace) => 'taskNo' in place;
const formOf = (place: BindingPlace): Values =>
  'taskNo' in place ? { taskNo: place.taskNo, produceId: place.procedureId } : { ...place };
const roleOf = (place: BindingPlace) =>
  'taskNo' in place ? { bindingType: '0', objectId: place.taskNo } : { bindingType: '1', objectId: place.bucketId };

const boundFields = [
  'isSystem',
  'materialId',
  'materialNo',
  'materialName',
  'remark',
  'supplier',
  'spec',
  'unit',
  'pageAmount',
  'page',
  'labelCode',
  'amount',
  'batchNo',
  'unitPackages',
  'scanContent',
  'materialLabelDetailId',
] as const;
/** A label as it is bound: by so much of its material. */
const boundLabel = (label: MaterialTagEntity) => ({
  ...Object.fromEntries(boundFields.map((field) => [field, label[field] ?? ''])),
  scanContent: label.scanningContent ?? '',
  bindedAmount: label.bindingCount ?? '',
});

/** Material bound to tasks and buckets. What buckets there are, moulding plants say for all. */
export const MaterialBindApi = {
  getMaterialBindTaskList: (query: Values) =>
    Api.get('v1/{type}/GET/getAllMaterialBinds2', MaterialTaskBindEntity.list, { query }),
  getMaterialBindBarrelList: (query: Values) =>
    Api.get('v2/{type}/GET/getAllMaterialBinds2', MaterialBarrelBindEntity.list, { query }),
  getTaskMaterialBindDetail: (query: TaskBinding) =>
    Api.get('v1/{type}/GET/getMaterialBindDetail2', MaterialTaskDetailEntity, { query: { ...query }, ...loading }),
  getBarrelMaterialBindDetail: (query: BucketBinding) =>
    Api.get('v2/{type}/GET/getMaterialBindDetail2', MaterialBannerDetailEntity, { query: { ...query }, ...loading }),
  deleteTaskMaterialBind: (form: TaskBinding) =>
    Api.post('v1/{type}/POST/deleteBinding', undefined, { form: { ...form }, ...loading }),
  deleteBarrelMaterialBind: (form: BucketBinding) =>
    Api.post('v2/{type}/POST/deleteBinding2', undefined, { form: { ...form }, ...loading }),

  /** Whether material can be bound to this task. */
  checkTask: (taskNo: string) => Api.post('v1/{type}/POST/checkTask', undefined, { form: { taskNo }, ...question }),
  findProduceList: (taskNo: string) =>
    Api.get('v1/{type}/GET/findProduceList', ProduceEntity.list, { query: { taskNo }, ...loading }),
  /** The task of a product, by the code on it. */
  getTaskDetailInfoByPartCode: (partCode: string) =>
    Api.get(producePath('GET/getTaskDetailInfoByPartCode'), entity({ taskNo: text, planNo: text, productName: text }), {
      query: { partCode },
      ...loading,
    }),
  findBucketList: () => Api.get('v2/imm/GET/findBucketList', listOrNone(BarrelEntity)),
  /** Whether material can be bound to this bucket. */
  checkBucket: (bucketId: string | null) =>
    Api.post('v2/imm/POST/checkBucket', BarrelEntity, { form: { bucketId }, ...question }),

  /** True where the user can't say which material a label is on. */
  getMaterialRole: (place: BindingPlace) =>
    Api.post('v1/{type}/POST/getMaterialRole', flagOrFalse, { form: roleOf(place), onlyAsks: true, showErrorMsg: false }),
  /** The labels that a binding has; or in their place what was fetched for the task, to be verified label by label. */
  getLabelByReceive: (place: BindingPlace, bucketBindingSign: string) =>
    Api.get(
      'v1/{type}/GET/getLabelByReceive',
      entity({
        labels: named('materialLabelTaskBindingModels', listOf(MaterialTagEntity)),
        received: named('materialReceiveTaskBindingModels', listOf(MaterialTagEntity)),
      }),
      { query: { ...formOf(place), bucketBindingSign }, ...loading },
    ),
  /** Whether a label can be bound: "0" yes, "1" some of it is bound already, "2" all of it is, to the plan that the answer names. */
  checkoutLabel: (place: BindingPlace, { mount, ...label }: ScannedLabel) =>
    Api.post(
      isTask(place)
        ? { imm: 'v2/imm/POST/materialBandingCheckoutLabel', other: 'v1/{type}/POST/materialBandingCheckoutLabel' }
        : 'v2/imm/POST/bucketBandingCheckoutLabel',
      entity({ contentType: text, labelCode: text, planNo: text }),
      { form: { ...formOf(place), ...label, ...(!isTask(place) && { mount }) }, ...question },
    ),
  /** Verifies what was fetched under this label; a second time changes nothing. */
  checkoutLabelForMaterialReceive: (place: BindingPlace, label: LabelQuery) =>
    Api.post('v1/{type}/POST/checkoutLabelForMaterialReceive', undefined, {
      form: { ...formOf(place), ...label },
      ...loading,
      isRepeatable: true,
    }),

  /** All materials, or those with this text in their names or numbers, … */
  findMaterialList: (keyword?: string | null) =>
    Api.get('v1/{type}/GET/findMaterialList', listOrNone(SelectMaterialEntity), { query: { keyword }, ...loading }),
  /** … and those that can be bound here. */
  findMaterials: (place: BindingPlace) =>
    Api.get(
      isTask(place)
        ? 'v1/{type}/GET/findMaterialByProduce'
        : { assembly: 'v2/assembly/GET/findMaterialByBucket', other: 'v2/imm/GET/findMaterialByBucket' },
      listOrNone(SelectMaterialEntity),
      { query: formOf(place), ...loading },
    ),
  /** Whether a material can be inspected, … */
  checkMaterial: (materialId: string | null) =>
    Api.get({ imm: 'v2/imm/GET/checkMaterial', other: 'v1/{type}/GET/checkMaterial' }, undefined, {
      query: { materialId },
      ...loading,
    }),
  /** … or bound to a task. */
  judgeMaterial: (materialId: string | null) =>
    Api.post('v1/POST/judgeMaterial', undefined, { form: { materialId }, ...question }),
  /** What is known of a label that the system has not printed, once its material is. */
  checkMaterialRole: (place: BindingPlace, materialCode: string, materialId: string | null) =>
    Api.post('v1/{type}/POST/checkMaterialRole', MaterialTagEntity, {
      form: { materialCode, ...roleOf(place), materialId },
      ...question,
    }),
  /** "1": a label that was bound before can be bound again, and nobody counts how much of it is left. */
  getReBindingSet: () => Api.get('v1/{type}/GET/getReBindingSet', text, { showErrorMsg: false }),

  addMaterialBinds: (place: BindingPlace, labels: readonly MaterialTagEntity[]) =>
    Api.post(`${isTask(place) ? 'v1' : 'v2'}/{type}/POST/addMaterialBinds`, undefined, {
      form: { ...formOf(place), materialBinds: JSON.stringify(labels.map(boundLabel)) },
      ...atOnce,
    }),
  /** Replaces the labels of a binding. */
  editMaterialBinds: (place: BindingPlace, labels: readonly MaterialTagEntity[], bucketBindingSign: string) =>
    Api.post(`${isTask(place) ? 'v1' : 'v2'}/{type}/POST/editMaterialBinds`, undefined, {
      form: { ...formOf(place), materialBinds: JSON.stringify(labels.map(boundLabel)), bucketBindingSign },
      ...atOnce,
      isRepeatable: true,
    }),
  /** Binds all that was verified. */
  saveReceiveBinding: (place: BindingPlace) =>
    Api.post('v1/{type}/POST/saveReceiveBinding', undefined, { form: formOf(place), ...atOnce }),
};
