/*
 * Joins the list's controller with a card for each report; a tap performs the controller's open
 * action on that row.
 */
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ReportCard } from '../ReportCard';
import { ReportListController } from './ReportListController';

const Card = ({ row, controller }: CardProps<ReportListController>) => (
  <ReportCard row={row} onTap={() => perform(controller, controller.open, row)} />
);

export const ReportListPage = listPage(ReportListController, Card);
