/*
 * Wraps AddPurchaseController in the form page that shows it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddPurchaseController } from './AddPurchaseController';

export const AddPurchasePage = formPage(AddPurchaseController);
