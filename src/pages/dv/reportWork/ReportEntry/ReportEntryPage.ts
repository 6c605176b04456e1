/*
 * Makes the page for entering a report out of its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ReportEntryController } from './ReportEntryController';

export const ReportEntryPage = formPage(ReportEntryController);
