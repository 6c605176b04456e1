/*
 * Makes the page for a single report out of its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ReportDetailController } from './ReportDetailController';

export const ReportDetailPage = formPage(ReportDetailController);
