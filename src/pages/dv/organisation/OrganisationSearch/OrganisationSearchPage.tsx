/*
 * Joins the list of hits with a search bar driven by the controller: the bar shows its text, each
 * change goes to type, and a submit calls enter, which refreshes the list. A tap on a hit runs the
 * detail action.
 */
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { EntryRow } from '../EntryRow';
import { OrganisationSearchController } from './OrganisationSearchController';

const Row = ({ row, controller }: CardProps<OrganisationSearchController>) => (
  <EntryRow entry={row} onTap={() => perform(controller, controller.detail, row)} />
);

const Search = ({ controller }: { controller: OrganisationSearchController }) => (
  <DvSearchBar
    // oxlint-disable-next-line jsx-a11y/no-autofocus -- whoever opens the page wants to type
    autoFocus
    value={controller.text}
    onChange={controller.type}
    onSubmit={controller.enter}
  />
);

export const OrganisationSearchPage = listPage(OrganisationSearchController, Row, Search);
