import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { DateLineEntity } from '@/entity/DateLineEntity';
import { FixApplyEntity } from '@/entity/repair/FixApplyEntity';
import { FixBaseInfoEntity } from '@/entity/repair/FixBaseInfoEntity';
import { FixOrderEntity } from '@/entity/repair/FixOrderEntity';
import { FixRecordEntity } from '@/entity/repair/FixRecordEntity';
import type { Target } from '@/entity/Target';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import { processChange } from './RepairApi';

const command = { ...atOnce, expected: [processChange] };
const HangReason = entity({ categoryId: text, categoryName: text, desc: text });
export type HangReason = RecordOf<typeof HangReason>;

/** Other areas look at repairs by a right of their own. */
const viewers = { device: 'equipmentResumeAuditor', mold: 'moldResumeAuditor' };
const as = (target: Target, readOnly: boolean) => ({
  showLoading: true,
  ...(readOnly && { headers: { button: viewers[target] } }),
});

/** What forms and the detail of a repair ask and send. */
export const RepairFormApi = {
  /** A number for a new order. */
  generateRepairNo: (target: Target) =>
    Api.get(target === 'device' ? 'deviceFix/v1/GET/generateEquipmentRepairNo' : 'moldFix/v1/GET/generateMoldRepairNo', text),

  /** An application that is to be handed in again. */
  getFixApplyDetails: (target: Target, query: Values) =>
    Api.get(`${target}Fix/v2/GET/getFixApplyDetails`, FixApplyEntity[target], { query, showLoading: true }),
  addFixApply: (target: Target, form: Values) => Api.post(`${target}Fix/v2/POST/addFixApply`, undefined, { form, ...command }),

  /** An order as its repairer fills it in. */
  getFixRecordDetails: (target: Target, query: Values) =>
    Api.get(`${target}Fix/v2/GET/getFixRecordDetails`, FixOrderEntity[target], { query, ...atOnce }),
  getFixHangUpCategory: (target: Target) =>
    Api.get(`${target}Fix/v2/GET/getFixHangUpCategory`, HangReason.list, { showLoading: true }),
  suspendFixing: (target: Target, form: Values) =>
    Api.post(`${target}Fix/v2/POST/suspendFixing`, undefined, { form, ...command, isRepeatable: true }),
  /** Keeps what has been filled in so far. */
  submitFixRecordProcess: (target: Target, form: Values) =>
    Api.post(`${target}Fix/v2/POST/submitFixRecordProcess`, undefined, { form, ...command, isRepeatable: true }),
  finishFixProcess: (target: Target, form: Values) => {
    const path = `${target}Fix/v2/POST/finish${target === 'device' ? 'Device' : 'Mold'}FixProcess`;
    return Api.post(path, undefined, { form, ...command });
  },

  /** A repair that was entered in one step. */
  getSimpleRecord: (target: Target, query: Values, readOnly: boolean) => {
    const path = `${target}Fix/v2/GET/get${target === 'device' ? 'Device' : 'Mold'}FixRecordDetails`;
    return Api.get(path, FixRecordEntity[target], { query, ...as(target, readOnly) });
  },
  /** Enters one, or changes the one that `recordId` names. */
  submitFixRecords: (target: Target, form: Values) =>
    Api.post(`${target}Fix/v2/POST/submitFixRecords`, undefined, { form, ...command, isRepeatable: Boolean(form.recordId) }),

  /** All that is known of an order. */
  getFixRecordBaseInfo: (target: Target, query: Values, readOnly: boolean) =>
    Api.get(`${target}Fix/v2/GET/getFixRecordBaseInfo`, FixBaseInfoEntity[target], { query, ...as(target, readOnly) }),
  getFixRecordTimeLine: (target: Target, query: Values, readOnly: boolean) =>
    Api.get(`${target}Fix/v2/GET/getFixRecordTimeLine`, DateLineEntity.list, { query, ...as(target, readOnly) }),
};
