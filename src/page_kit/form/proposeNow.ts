import { toMinute } from '@/core_kit/dates';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { choiceOf, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';

/**
 * Proposes anew what depends on the time, as long as nobody has filled in anything: the form may lie open in a pocket, and what is entered the
 * next morning belongs to another shift. Not within the hour: what was made in a shift is written down when the next one begins.
 */
export const keepUp = (page: DvPageController, propose: () => unknown) =>
  void page.every(60 * 60_000, () => page.hasEdits || propose());

/** Proposes the present moment, or day. */
export function proposeNow(page: DvPageController, row: SelectRow, write = toMinute) {
  const propose = () => {
    suggest(row, choiceOf(write(new Date())));
    page.update();
  };
  propose();
  keepUp(page, propose);
}
