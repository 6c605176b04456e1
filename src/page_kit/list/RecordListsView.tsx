import type { ComponentType } from 'preact';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { RecordLists } from './RecordLists';

interface Props<Row extends object, Shared extends object> {
  of: RecordLists<Row>;
  /** Draws a record. */
  row: ComponentType<{ row: Row; tab: string } & Shared>;
  /** What all rows are drawn with: when one of these values changes, they are drawn anew. */
  shared: Shared;
}

/** The lists of a page, below their tabs if there are several. It fills the room that it gets, in a page of its own or inside another. */
export function RecordListsView<Row extends object, Shared extends object>({ of: lists, row, shared }: Props<Row, Shared>) {
  const { tabs, place } = lists;
  const draw = (tab: string) => {
    const list = lists.of(tab);
    return (
      list && (
        <DvSelfLoadingList<Row, Shared & { tab: string }>
          key={list}
          rows={list.rows}
          row={row}
          shared={{ ...shared, tab }}
          isReloading={list.isReloading}
          empty={list.isReloading && <i />}
          onRefresh={list.refresh}
          onLoad={list.loadMore}
          hasMore={list.hasMore}
        />
      )
    );
  };
  if (tabs.length < 2) return <>{tabs.map(({ id }) => draw(id))}</>;
  return (
    <DvTabBarPageView
      rounded
      titles={tabs.map(({ title }) => title)}
      counts={tabs.map(({ count }) => count ?? 0)}
      value={place}
      onChange={(next) => lists.show(tabs[next]!.id)}
      page={(i, shown) => (
        <div key={tabs[i]!.id} hidden={!shown}>
          {draw(tabs[i]!.id)}
        </div>
      )}
    />
  );
}
