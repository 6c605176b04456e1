/*
 * Builds the order detail page by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { OrderController } from './OrderController';

export const OrderPage = formPage(OrderController);
