import { dateOf, toDay, toMinute, toSecond } from '@/core_kit/dates';
import { ParamType, type ReqParamsEntity } from '@/entity/inbox/GetActionInfoForButtonEntity';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';

const units = {
  [ParamType.day]: { unit: 'day', write: toDay },
  [ParamType.minute]: { unit: 'minute', write: toMinute },
  [ParamType.second]: { unit: 'second', write: toSecond },
} as const;
export type MomentType = keyof typeof units;
export const isMoment = (type: string | null): type is MomentType => type !== null && type in units;

interface Options {
  /** What the wheels begin with. */
  value?: string | null;
  /** Takes the moment. The question stays until this holds true. */
  accept?: (moment: string) => Promise<boolean>;
}

/** Asks for a day or a time, as it is sent: null when the user wants none, nothing when he has left the question. */
export async function askMoment(
  type: MomentType,
  { paramDescription, isMust }: ReqParamsEntity,
  { value, accept }: Options = {},
) {
  const { unit, write } = units[type];
  const date = await DvBottomSheetManager.showDateTimePicker({
    unit,
    value: dateOf(value),
    title: S.loaded.public_choose_hint(paramDescription ?? ''),
    skipText: isMust ? undefined : S.loaded.not_allocation_person,
    accept: accept && ((date) => accept(write(date))),
  });
  return date && write(date);
}
