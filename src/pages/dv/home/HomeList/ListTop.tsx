import type { HomeListController } from './HomeListController';
import { HomeNotices } from './HomeNotices';
import { HomeSearch } from './HomeSearch';
import { StateTabs } from './StateTabs';

/** What stands above the machines. They come first, and this joins them a moment later. */
export const ListTop = ({ list }: { list: HomeListController }) => (
  <>
    <HomeNotices list={list} />
    <StateTabs list={list} />
    <HomeSearch list={list} />
  </>
);
