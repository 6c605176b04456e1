import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { DateLineEntity } from '@/entity/DateLineEntity';
import { FixApplyEntity } from '@/entity/fix/FixApplyEntity';
import { FixBaseInfoEntity } from '@/entity/fix/FixBaseInfoEntity';
import { FixOrderEntity } from '@/entity/fix/FixOrderEntity';
import { FixRecordEntity } from '@/entity/fix/FixRecordEntity';
import type { FixType } from '@/router/DeviceFixRoute';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import { processChange } from './FixApi';

const command = { ...atOnce, expected: [processChange] };
const HangReason = entity({ categoryId: text, categoryName: text, desc: text });
export type HangReason = RecordOf<typeof HangReason>;

/** Other areas look at repairs by a right of their own. */
const viewers = { device: 'equipmentResumeAuditor', mold: 'moldResumeAuditor' };
const as = (of: FixType, readOnly: boolean) => ({ showLoading: true, ...(readOnly && { headers: { button: viewers[of] } }) });

/** What forms and the detail of a repair ask and send. */
export const FixFormApi = {
  /** A number for a new order. */
  generateRepairNo: (of: FixType) =>
    Api.get(of === 'device' ? 'deviceFix/v1/GET/generateEquipmentRepairNo' : 'moldFix/v1/GET/generateMoldRepairNo', text),

  /** An application that is to be handed in again. */
  getFixApplyDetails: (of: FixType, query: Values) =>
    Api.get(`${of}Fix/v2/GET/getFixApplyDetails`, FixApplyEntity[of], { query, showLoading: true }),
  addFixApply: (of: FixType, form: Values) => Api.post(`${of}Fix/v2/POST/addFixApply`, undefined, { form, ...command }),

  /** An order as its repairer fills it in. */
  getFixRecordDetails: (of: FixType, query: Values) =>
    Api.get(`${of}Fix/v2/GET/getFixRecordDetails`, FixOrderEntity[of], { query, ...atOnce }),
  getFixHangUpCategory: (of: FixType) => Api.get(`${of}Fix/v2/GET/getFixHangUpCategory`, HangReason.list, { showLoading: true }),
  suspendFixing: (of: FixType, form: Values) => Api.post(`${of}Fix/v2/POST/suspendFixing`, undefined, { form, ...command }),
  /** Keeps what has been filled in so far. */
  submitFixRecordProcess: (of: FixType, form: Values) =>
    Api.post(`${of}Fix/v2/POST/submitFixRecordProcess`, undefined, { form, ...command }),
  finishFixProcess: (of: FixType, form: Values) => {
    const path = `${of}Fix/v2/POST/finish${of === 'device' ? 'Device' : 'Mold'}FixProcess`;
    return Api.post(path, undefined, { form, ...command });
  },

  /** A repair that was entered in one step. */
  getSimpleRecord: (of: FixType, query: Values, readOnly: boolean) => {
    const path = `${of}Fix/v2/GET/get${of === 'device' ? 'Device' : 'Mold'}FixRecordDetails`;
    return Api.get(path, FixRecordEntity[of], { query, ...as(of, readOnly) });
  },
  submitFixRecords: (of: FixType, form: Values) => Api.post(`${of}Fix/v2/POST/submitFixRecords`, undefined, { form, ...command }),

  /** All that is known of an order. */
  getFixRecordBaseInfo: (of: FixType, query: Values, readOnly: boolean) =>
    Api.get(`${of}Fix/v2/GET/getFixRecordBaseInfo`, FixBaseInfoEntity[of], { query, ...as(of, readOnly) }),
  getFixRecordTimeLine: (of: FixType, query: Values, readOnly: boolean) =>
    Api.get(`${of}Fix/v2/GET/getFixRecordTimeLine`, DateLineEntity.list, { query, ...as(of, readOnly) }),
};
