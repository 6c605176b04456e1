/*
 * Joins the batch report's controller to the common form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { BatchReportController } from './BatchReportController';

export const BatchReportPage = formPage(BatchReportController);
