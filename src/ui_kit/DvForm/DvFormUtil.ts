/*
 * Decides whether a form is filled in and leads the user to the first fault. The rows are walked
 * in order, down into sections and groups, and whatever hides the fault is opened on the way. Then
 * the row is marked, the user is told, the page is drawn and the fault is scrolled into view.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { phrase, plain } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { holds, type DvFormEntity, type Line } from './DvFormEntity';

function isEmpty(row: DvFormEntity) {
  if (row.type === 'own' || row.type === 'header') return false; // they know best
  if (row.type === 'range') return row.value.includes('');
  // The id decides, so a choice that has a name but an empty id counts as nothing chosen.
  if (row.type === 'select') return !row.value?.id;
  // Only null, undefined, an empty text and an empty array are empty here; 0 and false are values.
  return Array.isArray(row.value) ? !row.value.length : (row.value ?? '') === '';
}

function missingOf(row: DvFormEntity) {
  const { public_input_hint: enter, public_choose_hint: choose, please_add } = S.loaded;
  const add = (title: string) => phrase(please_add, title);
  const hints: Partial<Record<DvFormEntity['type'], (title: string) => string>> = {
    edit: enter,
    range: enter,
    lines: add,
    groups: add,
  };
  // A row's own text comes first, then the hint for its type; types without one ask the user to
  // choose.
  return row.missing ?? (hints[row.type] ?? choose)(plain(row.title));
}

const unchosenOf = (row: DvFormEntity): Line | undefined =>
  row.type === 'lines' ? (row.value as Line[]).find(({ id }) => !id) : undefined;

/** What is wrong with a row, in the user's words. */
export function faultOf(row: DvFormEntity) {
  const { public_choose_hint, range_left_must_be_less_than_or_equal_to_right } = S.loaded;
  if (holds(row.required)) {
    if (isEmpty(row)) return missingOf(row);
    // Written as a negated comparison, so an end that isn't a number is a fault too: NaN is never
    // less than or equal to anything.
    if (row.type === 'range' && !(Number(row.value[0]) <= Number(row.value[1]))) {
      return phrase(row.title, range_left_must_be_less_than_or_equal_to_right);
    }
  }
  // A line without its thing is a fault even in a list that isn't required.
  if (row.type === 'lines' && unchosenOf(row)) return row.unchosen ?? public_choose_hint(row.title);
  return row.check?.(row.value as never);
}

interface Fault {
  text: string;
  row: DvFormEntity;
  /** What the user is led to. */
  at: { element?: HTMLElement | null };
}

/** The first fault. The section or group that holds it is opened. */
function findFault(rows: DvFormEntity[]): Fault | undefined {
  for (const row of rows) {
    // Hidden and absent rows are passed over together with all they hold.
    if (holds(row.hidden) || holds(row.absent)) continue;
    const text = faultOf(row);
    // In a list the user is led to the very line that lacks its thing, elsewhere to the row.
    if (text) return { text, row, at: unchosenOf(row) ?? row };
    if (row.type === 'section') {
      const fault = findFault(Object.values(row.value));
      if (!fault) continue;
      row.open = true;
      return fault;
    }
    if (row.type !== 'groups') continue;
    for (const [place, group] of row.value.entries()) {
      const fault = findFault(Object.values(group));
      if (!fault) continue;
      // The shown place belongs to the row with the bar, so that one is turned to the faulty
      // group. Its onChange is told, as the place was set without going through the component.
      const leader = row.beside ?? row;
      if (leader.bar && leader.shown !== place) {
        leader.shown = place;
        leader.onChange?.(leader.value);
      }
      return fault;
    }
  }
  return undefined;
}

export const DvFormUtil = {
  /** Whether all is filled in as it should be. Else the user is told of the first fault, and led to it. */
  isComplete(page: DvPageController, rows: DvFormEntity[]) {
    const fault = findFault(rows);
    if (!fault) return true;
    fault.row.refused = true;
    DvToast.showNormal(fault.text);
    page.update();
    // Rows in a section or group just opened have no element until they are drawn, so it is looked
    // up in the next frame and not before.
    requestAnimationFrame(() => fault.at.element?.scrollIntoView({ block: 'center' }));
    return false;
  },
};
