import { buttonsOf, perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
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

/** The search looks through all tabs, on a page of its own. */
const Search = ({ controller }: { controller: EntriesController }) => (
  <DvSearchBar onTap={() => perform(controller, controller.find, undefined)} />
);

export const EntriesPart = listPage(EntriesController, Row, Search);
