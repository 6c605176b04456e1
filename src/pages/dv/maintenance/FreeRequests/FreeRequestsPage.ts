/*
 * Builds the list page from its controller, with one FreeRequestCard for each row.
 */
import { listPage } from '@/page_kit/list/listPage';
import { FreeRequestCard } from './FreeRequestCard';
import { FreeRequestsController } from './FreeRequestsController';

export const FreeRequestsPage = listPage(FreeRequestsController, FreeRequestCard);
