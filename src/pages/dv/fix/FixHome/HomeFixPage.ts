import { listPage } from '@/page_kit/list/listPage';
import { FixCard } from '../FixList/FixCard';
import { NoLists } from '../FixList/NoLists';
import { HomeFixController } from './HomeFixController';

/** The tab of a machine's repairs. */
export const HomeFixPage = listPage(HomeFixController, FixCard, NoLists);
