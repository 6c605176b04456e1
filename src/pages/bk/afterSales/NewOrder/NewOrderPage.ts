/*
 * Builds the order page by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { NewOrderController } from './NewOrderController';

export const NewOrderPage = formPage(NewOrderController);
