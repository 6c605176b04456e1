import { text } from '@/core_kit/json/entity';
import { MoldTrialEntity } from '@/entity/mould/MoldTrialEntity';
import { Api, type Values } from '../Api';

/** Trials of moulds. */
export const MoldTrialApi = {
  /** How the plant tries its moulds out: "1" with a schedule and people who are assigned, else without. */
  getMoldTestMode: () => Api.get('v2/GET/getMoldTestMode', text),
  /** `trialType` is the state of the trials; "6" asks for all that a mould has been through. */
  getMoldTrialList: (query: Values) => Api.get('moldTest/v2/GET/getMoldTrialList', MoldTrialEntity.list, { query }),
};
