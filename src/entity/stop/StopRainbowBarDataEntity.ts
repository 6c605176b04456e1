import { entity, listOf, real, text, type RecordOf } from '@/core_kit/json/entity';

/** A time in which a machine did not change its state; only its share of the whole counts. */
export const StateDataEntity = entity({ workState: text, lengthOfTime: real, startTime: text, endTime: text });
export type StateDataEntity = RecordOf<typeof StateDataEntity>;

/** What a machine did, one state after the other. */
export const StopRainbowBarDataEntity = entity({ stateData: listOf(StateDataEntity), startTime: text, endTime: text });
export type StopRainbowBarDataEntity = RecordOf<typeof StopRainbowBarDataEntity>;
