/*
 * Fills two rows from one answer of the server, once at the start and then hourly through `keepUp`
 * as long as the page has no edits.
 */
import { toDay } from '@/core_kit/dates';
import type { RequestOptions } from '@/network/Api';
import { DefectApi } from '@/network/api/DefectApi';
import { choiceOf, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';
import { keepUp } from './proposeNow';

/** Proposes the shift that is on duty, and the day that its production counts for. */
export function suggestShift(page: AskingPage, shift: SelectRow, day: SelectRow) {
  const take = ({ shiftId, shiftName, produceDate }: Record<'shiftId' | 'shiftName' | 'produceDate', string | null>) => {
    suggest(shift, choiceOf(shiftName, shiftId));
    // `||` rather than `??`, so that an empty day also falls back to today by the phone's clock.
    suggest(day, choiceOf(produceDate || toDay(new Date())));
    page.update();
  };
  // One untouched row is enough to need the answer.
  const isNeeded = () => !(shift.touched && day.touched);
  const ask = (options?: RequestOptions) =>
    page.questions.ask('shift', DefectApi.getCurrentShift(), take, { isNeeded, ...options });
  // Nobody asked for the hourly repeat, so its failure stays quiet.
  keepUp(page, () => ask({ showErrorMsg: false }));
  return ask();
}
