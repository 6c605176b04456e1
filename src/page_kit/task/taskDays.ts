import { daysAgo } from '@/core_kit/dates';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { S } from '@/resources/S';
import { Days } from '../list/Days';
import { optionsOf } from '../list/optionsOf';

/** The days that a list of tasks can be about, or one shift of them; the server wants the shifts' names, and an empty text for all. */
export function taskDays(page: DvPageController) {
  const shifts = optionsOf(page, DropDownApi.getNormalDropdownOption(DropType.shifts), S.loaded.all);
  return new Days({
    shifts: () => shifts().map(({ title, titleId }) => ({ title, titleId: titleId && title })),
    start: daysAgo(30),
  });
}
