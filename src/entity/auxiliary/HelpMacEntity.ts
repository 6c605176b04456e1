import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A machine that helps another: a dryer, a loader, a robot. */
export const HelpMacEntity = entity({
  /** None stands for all of them together. */
  auxiliaryId: text,
  auxiliaryName: text,
  /** "1" connected, "2" faulty, else out of reach */
  auxiliaryCondition: text,
  auxiliaryTypeIcon: text,
});
export type HelpMacEntity = RecordOf<typeof HelpMacEntity>;
