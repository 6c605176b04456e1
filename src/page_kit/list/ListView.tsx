/*
 * Draws a list page from its controller: search, filters, days, records and round button, each
 * only where the controller has it. Records pass through `linesOf` and reach the screen one by one
 * through `Line`, as a card or as the head of a group. What the user enters goes back to the
 * controller, which begins the lists anew or only draws again.
 */
import type { ComponentChild, ComponentChildren } from 'preact';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { buttonsOf } from '../action/Action';
import { GroupLine } from './GroupLine';
import { GroupHead } from './Groups';
import type { ListController } from './ListController';
import { RecordListsView } from './RecordListsView';
import { PhoneSearch, Search } from './Search';
import style from './ListView.module.css';

type RowOf<C> = C extends ListController<infer Row, any, any> ? Row : never;
export interface CardProps<C> {
  row: RowOf<C>;
  tab: string;
  controller: C;
}
/** Draws a record. Rights that have come, and ticks that were set, draw all cards anew. */
export type Card<C> = (props: CardProps<C>) => ComponentChild;

interface LineProps {
  row: object;
  tab: string;
  controller: ListController<any, any, any>;
  card: Card<any>;
}
function Line({ row, card: RowCard, ...rest }: LineProps) {
  const { groups } = rest.controller;
  if (!(row instanceof GroupHead)) return <RowCard row={row} {...rest} />;
  // Heads come only from `groups.linesOf`, so `groups` is there. On a tab whose records cannot be
  // ticked, `ticksOf` gives undefined, and the head gets no ticks.
  return <GroupLine head={row} groups={groups!} ticks={rest.controller.ticksOf(rest.tab)} />;
}

function SearchLine({ controller }: { controller: ListController<any, any, any> }) {
  const { search, restart } = controller;
  const Button = search instanceof Search ? search.Button : undefined;
  // Runs on submit, on cancel and, in a live search, after a delay. The lists begin anew only if
  // `enter()` says so.
  const enter = () => {
    if (search instanceof Search && search.enter()) restart();
  };
  return (
    <DvSearchBar
      value={search!.text}
      hint={search!.hint}
      onChange={(text) => {
        // Stored before `update`, because the redraw searches with it.
        search!.text = text;
        controller.groups?.searchFor(text);
        // A phone search narrows rows that are here already, so a redraw at each change is enough.
        if (search instanceof PhoneSearch) controller.update();
      }}
      onDelayedChange={search instanceof Search && search.isLive ? enter : undefined}
      onSubmit={enter}
      onCancel={enter}
    >
      {Button && <Button controller={controller} />}
    </DvSearchBar>
  );
}

interface Props<C> {
  controller: C;
  card: Card<C>;
  /** Stays between the tabs and their records. */
  between?: ComponentChildren;
  /** Stays between the filters and the tabs. */
  children?: ComponentChildren;
}

/** Search, filters, records and round button of a page, or of a part of one. */
export function ListView<C extends ListController<any, any, any>>({ controller, card, between, children }: Props<C>) {
  // `restart` keeps its `this` when taken off the controller, being an arrow function; `lastLine`
  // and `update` are methods, hence the wrappers below.
  const { search, filters, days, lists, hasRoundTabs, groups, letters, none, add, rights, ticks, restart } = controller;
  const [button] = add ? buttonsOf(controller, [add], undefined) : [];
  // Grouping has to come last: heads then stand only over records that were found, and neither
  // `shows` nor `find` is given a `GroupHead`.
  const linesOf = (rows: object[], tab: string) => {
    const shown = rows.filter((row) => controller.shows(row, tab));
    const found = search instanceof PhoneSearch ? search.find(shown) : shown;
    return groups ? groups.linesOf(found) : found;
  };
  // While days are missing, an empty view takes the place of the lists. Only a phone search passes
  // its text on, trimmed, so that blanks alone do not count as a search.
  return (
    <div class={`${style.page} ${button ? style.withButton : ''}`}>
      {search && <SearchLine controller={controller} />}
      {filters.length > 0 && (
        <PullDownMenu columns={filters.map((filter) => filter.column(restart, () => controller.update()))} />
      )}
      {days && <DvSelectTag tags={days.tags} value={days.chosen} onChange={(tag) => void controller.chooseDays(tag)} />}
      {children}
      {days?.areMissing ? (
        <DvEmptyView />
      ) : (
        <RecordListsView
          lists={lists}
          rounded={hasRoundTabs}
          row={Line}
          shared={{ controller, card, granted: rights?.granted, ticked: ticks?.chosen }}
          linesOf={linesOf}
          letters={letters}
          lastLine={(count) => controller.lastLine(count)}
          none={none}
          searchText={search instanceof PhoneSearch ? search.text.trim() : ''}
          onPull={controller.readAgain}
        >
          {between}
        </RecordListsView>
      )}
      {button && (
        <DvFloatingButton type={add!.type ?? 'add'} label={button.text} disabled={button.disabled} onTap={button.onTap} />
      )}
    </div>
  );
}
