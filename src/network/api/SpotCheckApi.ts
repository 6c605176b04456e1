/*
 * Builds the requests for spot checks of machines and moulds, with a `target` as first argument of
 * most methods so that one set serves both. `pathOf` turns target and operation into a path; where
 * the two kinds call an operation differently, the method picks the name first. A check is found
 * through the lists, opened with its groups and items, filled in item by item and then finished.
 * Merging, taking out and adding answer with the id of the resulting check, which callers need to
 * go on with it. Nothing is kept here between calls.
 */
import { entity, int, text, type Field } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { CheckTemplates } from '@/entity/check/CheckTemplateEntity';
import { SpotCheckDetailEntity } from '@/entity/check/SpotCheckDetailEntity';
import { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import type { Target } from '@/entity/Target';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';

/** Machines have an own path in each plant type, moulds do not. */
const pathOf = (target: Target, operation: string, version = 'v2'): Path =>
  target === 'mold'
    ? `moldTally/${version}/${operation}`
    : { imm: `deviceTally/${version}/${operation}`, other: `deviceTally/v1/{type}/${operation}` };

/**
 * The answer of those calls that leave the caller with another check than before: only its id, so
 * its details take a `getTask`.
 */
const Created = entity({ pointCheckId: text });
const Counts = entity({ preCheckQty: int, checkingQty: int });
/**
 * Stays text, so compare it with "0" or "1": used as a condition, even "0" counts as true.
 */
const ShowSet = entity({ showValue: text });

/** Spot checks of machines and moulds. */
export const SpotCheckApi = {
  /** `status` "0" waits, "1" has begun, "2" has ended. */
  getTasks: (target: Target, query: Values) =>
    Api.get(
      pathOf(target, target === 'device' ? 'GET/getListPointCheckTasks' : 'GET/getListMoldPointCheckTasks'),
      SpotCheckTaskEntity[target].list as Field<SpotCheckTaskEntity[]>,
      { query: { checkType: '0', ...query } },
    ),
  // Has the same default `checkType` as `getTasks`, so equal queries count what the list shows. It
  // stands before the spread, so a `checkType` in the query wins.
  getTaskQty: (target: Target, query: Values) =>
    Api.get(pathOf(target, target === 'device' ? 'GET/getPointCheckTaskQty' : 'GET/getMoldPointCheckTaskQty'), Counts, {
      query: { checkType: '0', ...query },
    }),
  /** The templates for machines or moulds, whose ids are joined by commas; all without an id. */
  getTemplates: (target: Target, id?: string | null) =>
    target === 'mold'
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

  // The "v3" reaches moulds and `imm` only, since `pathOf` keeps the `other` path at v1. The
  // answer is parsed by the target's own entity; the cast merely gives callers one type for both.
  getTask: (target: Target, pointCheckId: string | null) =>
    Api.get(pathOf(target, 'GET/getPointCheckTaskDetail', 'v3'), SpotCheckDetailEntity[target] as Field<SpotCheckDetailEntity>, {
      query: { pointCheckId },
    }),
  /** The items of a group. */
  getItems: (target: Target, pointCheckId: string | null, pid: string | null) =>
    Api.get(pathOf(target, target === 'device' ? 'GET/getPointCheckTask' : 'GET/getMoldPointCheckTask'), CheckItemEntity.list, {
      query: { pid, pointCheckId },
    }),
  // Needs the item's id alone, where `getItems` wants the check and the group.
  getItem: (target: Target, itemId: string | null) =>
    Api.get(
      pathOf(target, target === 'device' ? 'GET/getPointCheckDetails' : 'GET/getMoldPointCheckDetails'),
      CheckItemDetailEntity,
      {
        query: { itemId },
      },
    ),

  // Sends just the conclusion of one item, without the rest of its result. It sets a value rather
  // than adding one, hence repeatable.
  saveConclusion: (target: Target, itemId: string | null, conclusionId: string) => {
    const operation = target === 'device' ? 'justSavePointCheckItemConclusion' : 'justSaveMoldPointCheckItemConclusion';
    return Api.post(pathOf(target, `POST/${operation}`), undefined, { form: { itemId, conclusionId }, isRepeatable: true });
  },
  // The form goes out as it is: nothing here adds the item's id, so the caller has to put in
  // whatever names the item.
  submitItem: (target: Target, form: Values) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/submitPointCheckResult' : 'POST/submitMoldPointCheckResult'), undefined, {
      form,
      isRepeatable: true,
    }),

  /** Makes one check of several, whose ids are joined by commas. */
  merge: (target: Target, pointCheckIds: string) =>
    Api.post(pathOf(target, 'POST/mergeTasksToBeChecked'), Created, { form: { pointCheckIds }, showLoading: true }),
  /** Takes these out of a merged check; the answer names what remains of it. */
  takeOut: (target: Target, pointCheckId: string | null, pointCheckRecordIds: string) =>
    Api.post(pathOf(target, 'POST/deleteCheckTaskFromConsolidatedTask'), Created, {
      form: { pointCheckId, pointCheckRecordIds },
      showLoading: true,
    }),
  // Not marked repeatable, unlike `submitItem`: each sending asks for a new check.
  add: (target: Target, form: Values) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/addTemporaryCheck' : 'POST/addMoldTemporaryCheck'), Created, {
      form,
      showLoading: true,
    }),

  // Carries the id and no results, so what was found has to be sent before, by `saveConclusion` or
  // `submitItem`.
  finish: (target: Target, pointCheckId: string | null) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/finishPointCheck' : 'POST/finishMoldPointCheck'), undefined, {
      form: { pointCheckId },
      showLoading: true,
    }),
  // The name of the id's field depends on the target: for a mould check "12" the form is
  // `moldCheckId` "12" with `reviewType` "1", for a machine it is `macCheckId`. Other calls here
  // name it `pointCheckId` for both.
  approve: (target: Target, pointCheckId: string | null) =>
    Api.post(pathOf(target, 'POST/review', 'v1'), undefined, {
      form: { [target === 'device' ? 'macCheckId' : 'moldCheckId']: pointCheckId, reviewType: '1' },
      showLoading: true,
    }),
  /** Declares a check void. */
  invalidate: (target: Target, pointCheckId: string | null, reason: string | null) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/invalidMacCheck' : 'POST/invalidMoldCheck', 'v1'), undefined, {
      form: { pointCheckId, reason },
      ...atOnce,
    }),
  // Both targets share the operation name, so only the path's beginning differs. No reason is
  // sent, as `invalidate` does.
  remove: (target: Target, pointCheckId: string | null) =>
    Api.post(pathOf(target, 'POST/deletePointCheckTask'), undefined, { form: { pointCheckId }, showLoading: true }),

  /** Which mould checks the lists show: "0" those of the day, "1" all. */
  getMoldShowSet: () => Api.get('moldTally/v2/GET/getMoldPointCheckShowSet', ShowSet, atOnce),
  // The counterpart of `getMoldShowSet`. There is no such setting for machines, so neither takes a
  // target.
  setMoldShowSet: (form: Values) =>
    Api.post('moldTally/v2/POST/setMoldPointCheckShowSet', undefined, { form, isRepeatable: true, ...atOnce }),
};
