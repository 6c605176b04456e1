/*
 * Makes the page that shows the quotation controller's form.
 */
import { formPage } from '@/page_kit/form/formPage';
import { QuotationController } from './QuotationController';

export const QuotationPage = formPage(QuotationController);
