import { entity, int, text, type Field } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { CheckTemplates } from '@/entity/check/CheckTemplateEntity';
import { SpotCheckDetailEntity } from '@/entity/check/SpotCheckDetailEntity';
import { type Checked, SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';

/** Machines have an own path in each plant type, moulds do not. */
const pathOf = (of: Checked, operation: string, version = 'v2'): Path =>
  of === 'mold'
    ? `moldTally/${version}/${operation}`
    : { imm: `deviceTally/${version}/${operation}`, other: `deviceTally/v1/{type}/${operation}` };

const Created = entity({ pointCheckId: text });
const Counts = entity({ preCheckQty: int, checkingQty: int });
const ShowSet = entity({ showValue: text });

/** Spot checks of machines and moulds. */
export const SpotCheckApi = {
  /** `status` "0" waits, "1" has begun, "2" has ended. */
  getTasks: (of: Checked, query: Values) =>
    Api.get(
      pathOf(of, of === 'device' ? 'GET/getListPointCheckTasks' : 'GET/getListMoldPointCheckTasks'),
      SpotCheckTaskEntity[of].list as Field<SpotCheckTaskEntity[]>,
      { query: { checkType: '0', ...query } },
    ),
  getTaskQty: (of: Checked, query: Values) =>
    Api.get(pathOf(of, of === 'device' ? 'GET/getPointCheckTaskQty' : 'GET/getMoldPointCheckTaskQty'), Counts, {
      query: { checkType: '0', ...query },
    }),
  /** The templates for machines or moulds, whose ids are joined by commas; all without an id. */
  getTemplates: (of: Checked, id?: string | null) =>
    of === 'mold'
      ? Api.get('moldTally/v3/GET/getMoldListOfCheckTemplates', CheckTemplates, { query: { moldId: id } })
      : Api.get(
          {
            imm: 'deviceTally/v3/GET/getListOfCheckTemplates',
            cnc: 'deviceTally/v2/cnc/GET/getListOfCheckTemplates',
            assembly: 'deviceTally/v1/assembly/GET/getListOfCheckTemplates',
          },
          CheckTemplates,
          { query: { macId: id } },
        ),

  getTask: (of: Checked, pointCheckId: string | null) =>
    Api.get(pathOf(of, 'GET/getPointCheckTaskDetail', 'v3'), SpotCheckDetailEntity[of] as Field<SpotCheckDetailEntity>, {
      query: { pointCheckId },
    }),
  /** The items of a group. */
  getItems: (of: Checked, pointCheckId: string | null, pid: string | null) =>
    Api.get(pathOf(of, of === 'device' ? 'GET/getPointCheckTask' : 'GET/getMoldPointCheckTask'), CheckItemEntity.list, {
      query: { pid, pointCheckId },
    }),
  getItem: (of: Checked, itemId: string | null) =>
    Api.get(pathOf(of, of === 'device' ? 'GET/getPointCheckDetails' : 'GET/getMoldPointCheckDetails'), CheckItemDetailEntity, {
      query: { itemId },
    }),

  saveConclusion: (of: Checked, itemId: string | null, conclusionId: string) => {
    const operation = of === 'device' ? 'justSavePointCheckItemConclusion' : 'justSaveMoldPointCheckItemConclusion';
    return Api.post(pathOf(of, `POST/${operation}`), undefined, { form: { itemId, conclusionId } });
  },
  submitItem: (of: Checked, form: Values) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/submitPointCheckResult' : 'POST/submitMoldPointCheckResult'), undefined, {
      form,
    }),

  /** Makes one check of several, whose ids are joined by commas. */
  merge: (of: Checked, pointCheckIds: string) =>
    Api.post(pathOf(of, 'POST/mergeTasksToBeChecked'), Created, { form: { pointCheckIds }, showLoading: true }),
  /** Takes these out of a merged check; the answer names what remains of it. */
  takeOut: (of: Checked, pointCheckId: string | null, pointCheckRecordIds: string) =>
    Api.post(pathOf(of, 'POST/deleteCheckTaskFromConsolidatedTask'), Created, {
      form: { pointCheckId, pointCheckRecordIds },
      showLoading: true,
    }),
  add: (of: Checked, form: Values) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/addTemporaryCheck' : 'POST/addMoldTemporaryCheck'), Created, {
      form,
      showLoading: true,
    }),

  finish: (of: Checked, pointCheckId: string | null) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/finishPointCheck' : 'POST/finishMoldPointCheck'), undefined, {
      form: { pointCheckId },
      showLoading: true,
    }),
  approve: (of: Checked, pointCheckId: string | null) =>
    Api.post(pathOf(of, 'POST/review', 'v1'), undefined, {
      form: { [of === 'device' ? 'macCheckId' : 'moldCheckId']: pointCheckId, reviewType: '1' },
      showLoading: true,
    }),
  /** Declares a check void. */
  invalidate: (of: Checked, pointCheckId: string | null, reason: string | null) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/invalidMacCheck' : 'POST/invalidMoldCheck', 'v1'), undefined, {
      form: { pointCheckId, reason },
      ...atOnce,
    }),
  remove: (of: Checked, pointCheckId: string | null) =>
    Api.post(pathOf(of, 'POST/deletePointCheckTask'), undefined, { form: { pointCheckId }, showLoading: true }),

  /** Which mould checks the lists show: "0" those of the day, "1" all. */
  getMoldShowSet: () => Api.get('moldTally/v2/GET/getMoldPointCheckShowSet', ShowSet, atOnce),
  setMoldShowSet: (form: Values) => Api.post('moldTally/v2/POST/setMoldPointCheckShowSet', undefined, { form, ...atOnce }),
};
