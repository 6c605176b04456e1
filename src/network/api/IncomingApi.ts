/*
 * Carries an inspection of delivered goods from the list, through its items and their verdicts, to
 * its end or its invalidation. Making an inspection yields a `checkId`, which the later requests
 * for the sheet need, while a single item is read and checked for permission by its `itemId`. Two
 * helpers build most paths, and an operation has to go through the one that matches its version on
 * the server.
 */
import { entity, text, textOrEmpty } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { ChangePermission, type SaidOfSheet } from '@/entity/check/JudgedSheet';
import { CheckMaterialNumEntity, IncomingDetailEntity, IncomingEntity } from '@/entity/incoming/IncomingEntities';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';

/**
 * The braces around `type` stay in the text: "GET/getMaterialCheckRecords" gives
 * "v1/{type}/GET/getMaterialCheckRecords", for `imm` plants too.
 */
const pathOf = (operation: string) => `v1/{type}/${operation}`;
/** Moulding plants have a newer one. */
const newerPathOf = (operation: string): Path => ({ imm: `v2/imm/${operation}`, other: `v1/{type}/${operation}` });

/** The inspections of what suppliers bring. */
export const IncomingApi = {
  // A failed count shows no message, whereas the list below keeps the default.
  getCountMaterialCheckRecords: (query: Values) =>
    Api.get(pathOf('GET/countMaterialCheckRecords'), CheckMaterialNumEntity, { query, showErrorMsg: false }),
  getMaterialCheckRecords: (query: Values) => Api.get(pathOf('GET/getMaterialCheckRecords'), IncomingEntity.list, { query }),
  setMaterialInspectionExecutor: (id: string | null, executorUserId: string | null) =>
    Api.post('v2/POST/setMaterialInspectionExecutor', undefined, { form: { id, executorUserId }, showLoading: true }),

  generateMaterialCheckoutNo: () => Api.get(pathOf('GET/generateMaterialCheckoutNo'), textOrEmpty, { showLoading: true }),
  /** Makes a new inspection: of what a form says, or once more of what was brought before, known by `lastCheckId`. */
  addMaterialCheck: (form: Values) =>
    Api.post(newerPathOf('POST/addMaterialCheck'), entity({ checkId: text }), { form, showLoading: true }),

  // Unlike the lists above, this has a path of its own for `imm`,
  // "v2/imm/GET/getMaterialCheckDetails"; other plants stay at v1.
  getMaterialCheckDetails: (checkId: string) =>
    Api.get(newerPathOf('GET/getMaterialCheckDetails'), IncomingDetailEntity, { query: { checkId } }),
  getMaterialCheckListItems: (pid: string | null, checkId: string) =>
    Api.get(newerPathOf('GET/getMaterialCheckListItems'), CheckItemEntity.list, { query: { pid, checkId } }),
  getMaterialCheckItemsDetails: (itemId: string | null) =>
    Api.get(newerPathOf('GET/getMaterialCheckItemsDetails'), CheckItemDetailEntity, { query: { itemId } }),
  /** Whether the user may change an item, or the verdict on the whole delivery. */
  validMaterialItemPermission: (itemId: string | null, validType: 'item' | 'record') =>
    Api.post('v2/POST/validMaterialItemPermission', ChangePermission, {
      form: { itemId, validType },
      onlyAsks: true,
      showLoading: true,
    }),

  // Marked as repeatable, like the other saves of verdicts below. `addMaterialCheck` must not be,
  // since each call of it makes another inspection.
  justSaveMaterialCheckItemConclusion: (form: Values) =>
    Api.post(pathOf('POST/justSaveMaterialCheckItemConclusion'), undefined, { form, isRepeatable: true }),
  /** The same for an item that the plant has added itself. */
  saveMaterialCustomResult: (form: Values) =>
    Api.post('v2/POST/saveMaterialCustomResult', undefined, { form, isRepeatable: true }),
  /** How many pieces of the sample were found so or so. */
  saveMaterialCheckItemConclusion: (form: Values) =>
    Api.post(newerPathOf('POST/saveMaterialCheckItemConclusion'), undefined, { form, isRepeatable: true }),
  submitMaterialCheckResult: (form: Values) =>
    Api.post(newerPathOf('POST/submitMaterialCheckResult'), undefined, { form, isRepeatable: true }),
  // The fields of `said` go out flat beside `checkId`, under their own names and with nulls left
  // as they are.
  saveMaterialCheckConclusions: (checkId: string, said: SaidOfSheet & { inspectionUnit: string | null }) =>
    Api.post(newerPathOf('POST/saveMaterialCheckConclusions'), undefined, { form: { checkId, ...said }, isRepeatable: true }),

  // Each kind of plant has another version here, v3, v2 or v1, so neither path helper fits and the
  // three are written out.
  endThisMaterialCheck: (checkId: string) =>
    Api.post(
      {
        imm: 'v3/imm/POST/endThisMaterialCheck',
        cnc: 'v2/cnc/POST/endThisMaterialCheck',
        assembly: 'v1/assembly/POST/endThisMaterialCheck',
      },
      undefined,
      { form: { checkId }, ...atOnce },
    ),
  // Uses the v1 path for every kind of plant, unlike ending an inspection. `reason` may be null
  // and is passed on so.
  invalidMaterialCheck: (checkId: string, reason: string | null) =>
    Api.post(pathOf('POST/invalidMaterialCheck'), undefined, { form: { checkId, reason }, ...atOnce }),
};
