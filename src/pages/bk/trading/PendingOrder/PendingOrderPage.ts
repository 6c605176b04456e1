/*
 * Makes the page of one pending order by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { PendingOrderController } from './PendingOrderController';

export const PendingOrderPage = formPage(PendingOrderController);
