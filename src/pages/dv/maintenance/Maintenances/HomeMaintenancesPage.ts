import { listPage } from '@/page_kit/list/listPage';
import { HomeMaintenancesController } from './HomeMaintenancesController';
import { TaskCard } from './TaskCard';

/** The tab of a machine's maintenance. */
export const HomeMaintenancesPage = listPage(HomeMaintenancesController, TaskCard);
