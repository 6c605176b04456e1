/*
 * Makes the page that shows the order for confirmation.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ConfirmOrderController } from './ConfirmOrderController';

export const ConfirmOrderPage = formPage(ConfirmOrderController);
