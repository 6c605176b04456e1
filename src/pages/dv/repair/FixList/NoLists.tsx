import { ListFailure } from '@/page_kit/ListFailure';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import type { FixListController } from './FixListController';

/** In place of the lists, as long as nobody knows which there are. */
export function NoLists({ controller }: { controller: FixListController }) {
  const { isLost, process, failure, restart } = controller;
  if (isLost) return <DvEmptyView />;
  return !process && failure !== undefined ? <ListFailure reason={failure} onRetry={restart} /> : null;
}
