/*
 * Joins the list's controller with ListedReport, which draws the rows.
 */
import { listPage } from '@/page_kit/list/listPage';
import { ListedReport } from '../ListedReport';
import { ReportListController } from './ReportListController';

export const ReportListPage = listPage(ReportListController, ListedReport);
