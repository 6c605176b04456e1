import type { ComponentChildren, ComponentType } from 'preact';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { KeptNote } from './KeptNote';
import type { Letters } from './Letters';
import { listProps } from './listProps';
import type { PagedList } from './PagedList';
import type { RecordLists } from './RecordLists';
import style from './RecordListsView.module.css';

interface Props<Row extends object, Line extends object, Shared extends object> {
  lists: RecordLists<Row>;
  /** How the tabs look. */
  rounded?: boolean;
  /** Draws a line: a record, unless `linesOf` says otherwise. */
  row: ComponentType<{ row: Line; tab: string } & Shared>;
  /** What all rows are drawn with: when one of these values changes, they are drawn anew. */
  shared: Shared;
  /** Leaves out records, or puts heads between them. */
  linesOf?: (rows: Row[], tab: string) => Line[];
  /** The lists stand under letters; what is searched for on the phone, in one list. */
  letters?: Letters;
  searchText?: string;
  /** Stands below the last of so many records. */
  lastLine?: (count: number) => string | undefined;
  /** Said in place of the usual words where there are no records. */
  none?: string;
  /** The user has pulled a list down, to see what is new, or tries again to read it. */
  onPull?: () => void;
  /** Stays between the tabs and their lists. */
  children?: ComponentChildren;
}

/** The lists of a page, below their tabs if there are several. It fills the room that it gets, in a page of its own or inside another. */
export function RecordListsView<Row extends object, Shared extends object, Line extends object = Row>(
  props: Props<Row, Line, Shared>,
) {
  const {
    lists,
    rounded = true,
    row,
    shared,
    linesOf = (rows) => rows as object[] as Line[],
    letters,
    lastLine,
    none,
    onPull,
    children,
  } = props;
  const { tabs, place } = lists;
  const retry = (list: PagedList<Row>) => {
    onPull?.();
    void list.reload();
  };
  const drawTab = (tab: string) => {
    const list = lists.get(tab);
    if (!list) return undefined;
    const { rows: kept, failure, isReloading } = list;
    return (
      <>
        {draw(list, tab)}
        {kept.length > 0 && failure !== undefined && !isReloading && <KeptNote reason={failure} onRetry={() => retry(list)} />}
      </>
    );
  };
  const draw = (list: PagedList<Row>, tab: string) => {
    const lines = linesOf(list.rows, tab);
    const last = lastLine?.(lines.length);
    const below = last && lines.length > 0 && <p class={style.count}>{last}</p>;
    const content = {
      onRefresh: () => {
        if (list.rows.length || list.failure !== undefined) onPull?.(); // else it is read for the first time
        return list.refresh();
      },
      rows: lines,
      row,
      shared: { ...shared, tab },
    };
    if (letters)
      return (
        <letters.View key={list} {...content} list={list} letters={letters} searchText={props.searchText ?? ''} foot={below} />
      );
    const common = listProps(list, () => retry(list));
    return (
      <DvSelfLoadingList<Line, Shared & { tab: string }>
        key={list}
        onReady={list.watch}
        onNear={list.hasOld ? list.follow : undefined}
        {...common}
        empty={common.empty || (none && <DvEmptyView text={none} />)}
        {...content}
        below={below}
      />
    );
  };
  if (tabs.length < 2) {
    return (
      <>
        {children}
        {tabs.map(({ id }) => drawTab(id))}
      </>
    );
  }
  return (
    <DvTabBarPageView
      rounded={rounded}
      titles={tabs.map(({ title }) => title)}
      counts={tabs.map(({ count }) => count ?? 0)}
      value={place}
      onChange={(next) => (next === place ? lists.reload([tabs[next]!.id]) : lists.show(tabs[next]!.id))}
      page={(i, shown) => (
        <div key={tabs[i]!.id} hidden={!shown}>
          {drawTab(tabs[i]!.id)}
        </div>
      )}
    >
      {children}
    </DvTabBarPageView>
  );
}
