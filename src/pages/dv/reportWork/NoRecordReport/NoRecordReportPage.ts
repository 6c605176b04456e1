/*
 * Joins the controller for reports without records to the common form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { NoRecordReportController } from './NoRecordReportController';

export const NoRecordReportPage = formPage(NoRecordReportController);
