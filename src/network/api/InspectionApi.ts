/*
 * Covers an inspection of products from choosing a machine, task and template, through judging
 * items, counting pieces and noting defects, to ending, invalidating or auditing the sheet. Making
 * a sheet yields a `recordId`; some later requests send the sheet's id under that name and others
 * as `templateId`, so the field has to match the operation. Paths come from `pathOf` where plants
 * differ and from `everywhere` where they share one. Saves of verdicts are marked as repeatable,
 * but requests that add a sheet, a piece or a defect are not.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { entity, flagOrFalse, intOrZero, text, textOrEmpty } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { ChangePermission, type SaidOfSheet } from '@/entity/check/JudgedSheet';
import { InspectionEntity } from '@/entity/inspection/InspectionEntity';
import { InspectionSheetEntity, RootNodeCheckItemEntity } from '@/entity/inspection/InspectionSheetEntity';
import {
  GetDeviceSimpleInfoEntity,
  GetPatrolTemplateEntity,
  GetTasksOnMacEntity,
  ListProcessByTaskNoEntity,
} from '@/entity/inspection/NewInspectionEntities';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';
import { infoPath } from './infoPath';
import { producePath } from './producePath';

/**
 * The version counts for `imm` alone; other plants get v1 whatever is passed. With
 * "GET/getCheckNumber" and "v1/imm" the first path becomes "inspection/v1/imm/GET/getCheckNumber".
 */
const pathOf = (operation: string, immVersion = 'v2'): Path => ({
  imm: `inspection/${immVersion}/${operation}`,
  other: `dv_cnc_product_inspection/v1/{type}/${operation}`,
});
/**
 * One path for every kind of plant. POST is already in it, so callers give the bare name of the
 * operation and not "POST/...", as `pathOf` wants.
 */
const everywhere = (operation: string) => `inspection/v2/POST/${operation}`;

/** How many sheets wait or are being filled in. */
export const GetInspectionTaskQtyEntity = entity({
  preFirstCheckQty: intOrZero,
  preCheckQty: intOrZero,
  endCheckQty: intOrZero,
  checkingQty: intOrZero,
  workmanshipCheckQty: intOrZero,
  otherCheckQty: intOrZero,
});

/** The inspections of what the machines make. A sheet goes by many names here: its id is that of the record, or of the template. */
export const InspectionApi = {
  /** One of the lists of the inspection home, by the name of its operation. */
  getSheets: (operation: string, query: Values) => Api.get(pathOf(`GET/${operation}`), InspectionEntity.list, { query }),
  getInspectionTaskQty: (query: Values) =>
    Api.get(pathOf('GET/getInspectionTaskQty'), GetInspectionTaskQtyEntity, { query, showErrorMsg: false }),
  /** Which kinds of inspections the plant has. */
  gainInspectionSettingsInfo: () =>
    Api.get(
      {
        imm: 'inspection/v2/GET/gainInspectionSettingsInfo',
        cnc: 'dv_cnc_product_inspection/v1/cnc/GET/gainInspectionSettingsInfo',
        assembly: 'dv_cnc_product_inspection/v2/GET/gainInspectionSettingsInfo',
      },
      entity({ dictCode: text, enabled: flagOrFalse }).list,
      { showErrorMsg: false },
    ),
  getInspectPersons: () =>
    Api.get(pathOf('GET/getInspectPersons'), entity({ pid: text, name: text }).list, { showLoading: true }),
  setInspectionExecutor: (id: string | null, executorUserId: string | null) =>
    Api.post(everywhere('setInspectionExecutor'), undefined, { form: { id, executorUserId }, ...atOnce }),

  getDeviceSimpleInfo: () => Api.get(infoPath('GET/getDeviceSimpleInfo'), GetDeviceSimpleInfoEntity.list),
  // Only `machineId` is renamed, to `macId`; the status and the limit, which is text, go out under
  // their own names.
  getTasksOnMac: ({ machineId, ...query }: { machineId: string; taskStatus: string; limit: string }) =>
    Api.get(producePath('GET/getTasksOnMac'), GetTasksOnMacEntity.list, { query: { macId: machineId, ...query } }),
  /** The steps of a task in an assembly plant. */
  listProcessByTaskNo: (taskNo: string, checkedOutType: string) =>
    Api.get('dv_cnc_product_inspection/v2/assembly/GET/listProcessByTaskNo', ListProcessByTaskNoEntity.list, {
      query: { taskNo, checkedOutType },
    }),
  // The server calls the procedure `processId`, so it is taken out of the query and renamed. The
  // rest is spread after it unchanged.
  getInspectionTemplateList: ({
    procedureId,
    ...query
  }: {
    taskId: string;
    inspectionType: string;
    procedureId: string | null;
  }) =>
    Api.get(pathOf('GET/getInspectionTemplateList', 'v1'), GetPatrolTemplateEntity.list, {
      query: { processId: procedureId, ...query },
    }),
  /** Makes a new sheet; `lastTemplateId` is the one whose inspection it repeats. */
  addInspectionOrFirstInspection: ({
    procedureId,
    ...form
  }: {
    taskNo: string | null;
    inspectionType: string | null;
    templateId: string | null;
    /**
     * Goes out as `processId`, even when null. `forWho` is set after the spread, so nothing in the
     * form can replace it.
     */
    procedureId: string | null;
    lastTemplateId?: string;
  }) =>
    Api.post(
      {
        imm: 'inspection/v4/POST/addInspectionOrFirstInspection',
        other: 'dv_cnc_product_inspection/v2/{type}/POST/addInspectionOrFirstInspection',
      },
      entity({ recordId: text }),
      { form: { processId: procedureId, ...form, forWho: '1' }, showLoading: true },
    ),

  // The sheet, its items and the detail of an item are all read at v3 on `imm` plants. Keep the
  // three together when a version changes, as they describe the same sheet.
  getInspectionDetails: (templateId: string) =>
    Api.get(pathOf('GET/getInspectionDetails', 'v3'), InspectionSheetEntity, { query: { templateId } }),
  getQualityInspectionListItems: (query: Values) =>
    Api.get(pathOf('GET/getQualityInspectionListItems', 'v3'), CheckItemEntity.list, { query }),
  getQualityInspectionListDetails: (itemId: string | null) =>
    Api.get(pathOf('GET/getQualityInspectionListDetails', 'v3'), CheckItemDetailEntity, { query: { itemId } }),
  /** Whether the user may change an item, or the verdict on a whole sheet. */
  validInspectionItemPermission: (itemId: string | null, validType: 'item' | 'record') =>
    Api.post(everywhere('validInspectionItemPermission'), ChangePermission, {
      form: { itemId, validType },
      onlyAsks: true,
      showLoading: true,
    }),

  justSaveInspectionItemConclusion: (form: Values) =>
    Api.post(pathOf('POST/justSaveInspectionItemConclusion'), undefined, { form, isRepeatable: true }),
  /** The same for an item that the plant has added to the sheet itself. */
  saveInspectionCustomResult: (form: Values) =>
    Api.post(pathOf('POST/saveInspectionCustomResult'), undefined, { form, isRepeatable: true }),
  /** How many pieces of the sample were found so or so. */
  saveInspectionItemConclusion: (form: Values) =>
    Api.post(everywhere('saveInspectionItemConclusion'), undefined, { form, isRepeatable: true }),
  // Sent at v3 on `imm` plants, while the two saves through `pathOf` above use the default v2.
  submitQualityInspectionResult: (form: Values) =>
    Api.post(pathOf('POST/submitQualityInspectionResult', 'v3'), undefined, { form, isRepeatable: true }),
  // Saves what is said of the sheet as a whole. The same values go to two operations that differ
  // in path, in field names and in how they are sent nulls, so a new field has to suit both
  // branches.
  saveHead(sheetId: string, { inspectionNum, checkNumber, ...head }: SaidOfSheet) {
    // Other plants know the sheet by `templateId` and get the values under their own names, nulls
    // included.
    if (!AccountUtils.isImmMode()) {
      const form = { templateId: sheetId, inspectionNum, checkNumber, ...head };
      return Api.post(pathOf('POST/saveInspectionConclusions'), undefined, { form, isRepeatable: true });
    }
    // Here nulls become empty texts. The fixed fields are set after these, so they win over a
    // field of the same name. `inspectionNum` is sent as `checkNum`, and a missing `checkNumber`
    // becomes "1"; an empty text would stay empty, since `??` replaces null and undefined only.
    const texts = Object.entries(head).map(([name, value]) => [name, value ?? '']);
    const form = {
      ...Object.fromEntries(texts),
      recordId: sheetId,
      checkNum: inspectionNum ?? '',
      checkNumber: checkNumber ?? '1',
    };
    return Api.post(everywhere('modifyInspectionCheckNum'), undefined, { form, isRepeatable: true });
  },
  /** The number that a sheet would get by itself. */
  getCheckNumber: (templateId: string, checkNumber: string | null) =>
    Api.get(pathOf('GET/getCheckNumber', 'v1/imm'), textOrEmpty, { query: { templateId, checkNumber }, showLoading: true }),

  /** One more piece to inspect. */
  addPiece: (recordId: string) =>
    Api.post(pathOf('POST/addOrDeleteCheckRecord'), RootNodeCheckItemEntity, {
      form: { recordId, optType: '0' },
      showLoading: true,
    }),
  // Shares its operation with `addPiece`; `optType` alone tells them apart, "0" adding and "1"
  // deleting. Adding parses the new node from the answer, deleting expects no data. A null
  // `inspectionRecordId` goes out as an empty text.
  deletePiece: (recordId: string, inspectionRecordId: string | null) =>
    Api.post(pathOf('POST/addOrDeleteCheckRecord'), undefined, {
      form: { recordId, inspectionRecordId: inspectionRecordId ?? '', optType: '1' },
      showLoading: true,
    }),

  /** What was wrong with how many pieces: a new line, unless it has an id. */
  saveDefect: (
    form: Record<'recordId' | 'defectiveReasonId' | 'defectiveNum', string | null>,
    defectiveRecordId?: string | null,
  ) => {
    // An existing line is found by its own id, so the sheet's `recordId` is left out of an update.
    // A new line is sent with the whole form, which ties it to its sheet.
    const { recordId: _sheet, ...line } = form;
    // Null, undefined and an empty id all add a line. Both branches answer with a
    // `defectiveRecordId`; pass it in next time, or the same defect is entered again as another
    // line.
    return defectiveRecordId
      ? Api.post(everywhere('updateInspectionProduceDefective'), entity({ defectiveRecordId: text }), {
          form: { ...line, defectiveRecordId },
        })
      : Api.post(everywhere('addInspectionProduceDefective'), entity({ defectiveRecordId: text }), { form });
  },
  // Takes the id that `saveDefect` answers with, not that of the sheet.
  delInspectionProduceDefective: (defectiveRecordId: string) =>
    Api.post(everywhere('delInspectionProduceDefective'), undefined, { form: { defectiveRecordId }, ...atOnce }),

  endThisInspection: (templateId: string) =>
    Api.post(pathOf('POST/endThisInspection', 'v3'), undefined, { form: { templateId }, ...atOnce }),
  // The reason may be null and is passed on as it is. Unlike ending a sheet, this uses v2 on `imm`
  // plants.
  invalidInspection: (templateId: string, reason: string | null) =>
    Api.post(pathOf('POST/invalidInspection'), undefined, { form: { templateId, reason }, ...atOnce }),
  /** `reviewType` "1": it has passed. */
  qualityFirstInspectionAudit: (templateIdId: string, reviewType: string, note: string) =>
    Api.post(pathOf('POST/qualityFirstInspectionAudit'), undefined, {
      form: { templateIdId, reviewType, note },
      ...atOnce,
      showErrorMsg: false,
    }),
  // Takes back an audit, by the same `templateIdId` that the audit was sent with. `showErrorMsg`
  // has to come after the spread of `atOnce`, so that it holds whatever `atOnce` says; a caller
  // who wants a failure to be seen must show it.
  qualityFirstInspectionReverseAudit: (templateIdId: string) =>
    Api.post(pathOf('POST/qualityFirstInspectionReverseAudit'), undefined, {
      form: { templateIdId },
      ...atOnce,
      showErrorMsg: false,
    }),
};
