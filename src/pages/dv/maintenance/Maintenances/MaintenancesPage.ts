import { listPage } from '@/page_kit/list/listPage';
import { MaintenancesController } from './MaintenancesController';
import { TaskCard } from './TaskCard';

/** The maintenance of machines or of moulds. */
export const MaintenancesPage = listPage(MaintenancesController, TaskCard);
