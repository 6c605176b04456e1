import { entity, orNull, text, type RecordOf } from '@/core_kit/json/entity';
import { FixEntryEntity } from '@/entity/fix/FixEntryEntity';
import { FixListEntity } from '@/entity/fix/FixListEntity';
import { Api, type Values } from '../Api';

/** What is repaired: a machine or a mould. */
type Of = 'device' | 'mold';

/** The answer when the plant has begun to repair in another way: the pages say what that means. */
export const processChange = '4';
const expected = [processChange];
const masked = { showLoading: true, showLoadingDelay: 0, expected };
/** How many orders wait in each state. */
const Counts = entity({
  totalBack: text,
  totalCheck: text,
  totalAllocation: text,
  totalWaitFix: text,
  totalFixIng: text,
  totalCheckFix: text,
});
export type FixCounts = RecordOf<typeof Counts>;

/** Repairs of machines and moulds. */
export const FixApi = {
  /** How the plant repairs: `processType` "0" in one step, without a process; others with one. */
  getFixProcess: (of: Of, query?: Values) =>
    Api.get(`${of}Fix/v2/GET/getFixProcess`, entity({ processType: text, fixTotalCount: orNull(Counts) }), {
      query: { dataType: '2', ...query },
      expected,
    }),

  /** The orders in one state, by the server's name of their list: `Pre` waits for a repairer, `Ing` is in repair. */
  getFixList: (of: Of, state: string, query: Values) => {
    const list = `get${state}${of === 'device' ? 'Device' : 'Mold'}FixList`;
    return Api.get(`${of}Fix/v2/GET/${list}`, FixListEntity[of].list, { query, expected });
  },
  /** Takes an order in hand, or sends it back. */
  acceptOrRefuse: (of: Of, form: { recordId: string | null; acceptOrNot: '0' | '1' } & Values) => {
    const way = form.acceptOrNot === '1' ? 'Accept' : 'Refuse';
    return Api.post(`${of}Fix/v2/POST/acceptOrRefuseFixBy${way}`, undefined, { form, ...masked });
  },
  cancel: (of: Of, form: Values) =>
    Api.post(`${of}Fix/v2/POST/cancel${of === 'device' ? 'Device' : 'Mold'}Fix`, undefined, { form, ...masked }),
  goBackFixing: (of: Of, form: Values) => Api.post(`${of}Fix/v2/POST/goBackFixing`, undefined, { form, ...masked }),

  /** `dataType` "0" fault locations, "1" kinds of problems, "2" urgencies, "3" results. */
  getDictionaryData: (of: Of, query: Values) =>
    Api.get(`${of}Fix/v2/GET/getDictionaryData`, FixEntryEntity.list, { query, showLoading: true }),
};
