import { listPage } from '@/page_kit/list/listPage';
import { FixCard } from './FixCard';
import { FixListController } from './FixListController';
import { NoLists } from './NoLists';

/** The orders to repair machines, or moulds. */
export const FixListPage = listPage(FixListController, FixCard, NoLists);
