/*
 * Joins the reports' controller to the view that draws their lines.
 */
import { listPage } from '@/page_kit/list/listPage';
import { ReportLineView } from '../ReportLineView';
import { OneReportController } from './OneReportController';

export const ReportPage = listPage(OneReportController, ReportLineView);
