import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DvIntl } from '../DvIntl';
import { holds, type DvFormEntity } from './DvFormEntity';

function isEmpty({ type, value }: DvFormEntity) {
  if (type === 'own' || type === 'header') return false; // they know best
  return Array.isArray(value) ? !value.length : (value ?? '') === '';
}

function faultOf(row: DvFormEntity) {
  if (!holds(row.required) || !isEmpty(row)) return row.check?.(row.value as never);
  const { please_input, please_choose, please_add } = DvIntl.currentResource;
  const verb = { edit: please_input, lines: please_add, groups: please_add }[row.type as 'edit'] ?? please_choose;
  return row.missing ?? verb + row.title;
}

/** The first row with a fault. The group that holds it is the one to show. */
function findFault(rows: DvFormEntity[]): { row: DvFormEntity; fault: string } | undefined {
  for (const row of rows) {
    if (holds(row.hidden)) continue;
    const fault = faultOf(row);
    if (fault) return { row, fault };
    if (row.type !== 'groups') continue;
    for (const [place, group] of row.value.entries()) {
      const found = findFault(Object.values(group));
      if (!found) continue;
      if (row.bar && row.shown !== place) {
        row.shown = place;
        row.onChange?.(row.value);
      }
      return found;
    }
  }
  return undefined;
}

export const DvFormUtil = {
  /** Whether all is filled in as it should be. Else the user is told of the first fault, and led to it. */
  isComplete(page: DvPageController, rows: DvFormEntity[]) {
    const found = findFault(rows);
    if (!found) return true;
    DvToast.showNormal(found.fault);
    page.update();
    requestAnimationFrame(() => found.row.element?.scrollIntoView({ block: 'center' }));
    return false;
  },
};
