/*
 * Joins the controller and the card into one list page.
 */
import { listPage } from '@/page_kit/list/listPage';
import { OrderCard } from './OrderCard';
import { OrdersController } from './OrdersController';

export const OrdersPage = listPage(OrdersController, OrderCard);
