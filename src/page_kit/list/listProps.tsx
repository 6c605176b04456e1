import { ListFailure } from '../ListFailure';
import type { PagedList } from './PagedList';

/** What a list or a table on the screen is given of the records that it shows. Let the list be its key, so that another one begins anew. */
export const listProps = <Row,>(list: PagedList<Row>, onRetry: () => void = () => void list.reload()) => ({
  isReloading: list.isReloading,
  onRefresh: list.refresh,
  onLoad: list.loadMore,
  hasMore: list.hasMore,
  empty: (list.isReloading && <i />) || (list.failure !== undefined && <ListFailure reason={list.failure} onRetry={onRetry} />),
});
