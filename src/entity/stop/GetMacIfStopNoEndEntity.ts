import { entity, text } from '@/core_kit/json/entity';

/** Whether machines have a stop that has not ended: `state` is then "1". */
export const GetMacIfStopNoEndEntity = entity({ state: text, stopReasons: text, stopReasonId: text });
