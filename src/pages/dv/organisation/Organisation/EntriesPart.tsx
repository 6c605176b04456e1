/*
 * Draws an entry as a row that opens its page on a tap. Lists with letters, which are those of
 * people, get the bare row; roles and departments are wrapped so that a swipe offers their
 * removal.
 */
import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvSwipeRow } from '@/ui_kit/DvSwipeRow/DvSwipeRow';
import { EntryRow } from '../EntryRow';
import { EntriesController } from './EntriesController';

const Row = ({ row, controller }: CardProps<EntriesController>) => {
  const { letters, detail, remove } = controller;
  const entry = <EntryRow entry={row} onTap={() => perform(controller, detail, row)} />;
  if (letters) return entry;
  return (
    <DvSwipeRow id={row.id} action={buttonsOf(controller, [remove], row)[0]}>
      {entry}
    </DvSwipeRow>
  );
};

export const EntriesPart = listPage(EntriesController, Row);
