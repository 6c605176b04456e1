import { entity, int, text } from '@/core_kit/json/entity';

/** How the plant repairs: `processType` "0" in one step, without a process; others with one. */
export const FixProcessEntity = entity({ processType: text, fixTotalCount: int });
