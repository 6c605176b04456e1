/*
 * Makes the page of pending orders by handing its controller to columnsPage.
 */
import { columnsPage } from '../columnsPage';
import { PendingOrdersController } from './PendingOrdersController';

export const PendingOrdersPage = columnsPage(PendingOrdersController);
