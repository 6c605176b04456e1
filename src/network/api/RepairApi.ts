import { entity, intOrZero, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { listOrNone } from '@/entity/fields';
import { FixEntryEntity } from '@/entity/repair/FixEntryEntity';
import { FixListEntity } from '@/entity/repair/FixListEntity';
import type { Target } from '@/entity/Target';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

/** The answer when the plant has begun to repair in another way: the pages say what that means. */
export const processChange = '4';
const expected = [processChange];
/** How many orders wait in each state. */
const Counts = entity({
  totalBack: intOrZero,
  totalCheck: intOrZero,
  totalAllocation: intOrZero,
  totalWaitFix: intOrZero,
  totalFixIng: intOrZero,
  totalCheckFix: intOrZero,
});
export type FixCounts = RecordOf<typeof Counts>;

/** The server's names of the lists: an order is returned, to be checked, to be assigned, waits, is in repair, to be confirmed or finished. */
export type FixStage = 'BackAssign' | 'PreCheck' | 'PreAssign' | 'Pre' | 'Ing' | 'Check' | 'End';

const names = { device: 'Device', mold: 'Mold' };
const post = (target: Target, operation: string, form: Values) =>
  Api.post(`${target}Fix/v2/POST/${operation}`, undefined, { form, ...atOnce });

/** Repairs of machines and moulds. Each step of an order names its `recordId` and the `processType` that the app knows of. */
export const RepairApi = {
  /** How the plant repairs: `processType` "0" in one step, without a process, "1" through a simple one, "2" through a full one. */
  getFixProcess: (target: Target, query?: Values) =>
    Api.get(`${target}Fix/v2/GET/getFixProcess`, entity({ processType: text, fixTotalCount: orNull(Counts) }), {
      query: { dataType: '2', ...query },
      expected,
    }),
  getFixList: (target: Target, stage: FixStage, query: Values) =>
    Api.get(`${target}Fix/v2/GET/get${stage}${names[target]}FixList`, listOrNone(FixListEntity[target]), { query, expected }),

  delete: (target: Target, form: Values) => post(target, `delete${names[target]}Fix`, form),
  cancel: (target: Target, form: Values) => post(target, `cancel${names[target]}Fix`, form),
  /** Lets an application pass, or does not, which needs a `note`. */
  checkRepair: (target: Target, form: { isPass: '0' | '1' } & Values) => post(target, `check${names[target]}Repair`, form),
  assign: (target: Target, form: Values) => post(target, `assign${names[target]}Fix`, form),
  /** Sends an application that is to be assigned back to who has made it. */
  refundToRepair: (target: Target, form: Values) => post(target, 'refundToRepair', form),
  /** Takes an order in hand, or sends it back. */
  acceptOrRefuse: (target: Target, form: { acceptOrNot: '0' | '1' } & Values) =>
    post(target, `acceptOrRefuseFixBy${form.acceptOrNot === '1' ? 'Accept' : 'Refuse'}`, form),
  goBackFixing: (target: Target, form: Values) => post(target, 'goBackFixing', form),
  pass: (target: Target, form: Values) => post(target, `${target}FixPass`, form),
  notPass: (target: Target, form: Values) => post(target, `${target}FixNotPass`, form),

  /** `dataType` "0" fault locations, "1" kinds of problems, "2" urgencies, "3" results. */
  getDictionaryData: (target: Target, query: Values) =>
    Api.get(`${target}Fix/v2/GET/getDictionaryData`, FixEntryEntity.list, { query, showLoading: true }),
};
