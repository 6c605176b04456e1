import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { own, type OwnRow, type Sent } from '@/ui_kit/DvForm/DvFormEntity';
import { DvSpecialView } from '@/ui_kit/DvSpecialView/DvSpecialView';

interface Options<T> {
  value: T[];
  /** Asks for one more; nothing when the user changes his mind. */
  add: (value: T[]) => Promise<T | undefined>;
  send: (value: T[]) => Sent;
}

/** A row for several things that were chosen or named, each a tag: for what is not chosen all at once. */
export function tagsRow<T extends { name: string | null }>(
  page: DvPageController,
  title: string,
  { value, add, send }: Options<T>,
) {
  const set = (next: T[]) => {
    row.value = next;
    page.update();
  };
  const addOne = async () => {
    const one = await add(row.value);
    if (one) set([...row.value, one]);
  };
  const row: OwnRow<T[]> = own(
    (readOnly) => (
      <DvSpecialView title={title} value={row.value} readOnly={readOnly} onChange={set} onAdd={() => void page.once(addOne)} />
    ),
    { title, value, send },
  );
  return row;
}
