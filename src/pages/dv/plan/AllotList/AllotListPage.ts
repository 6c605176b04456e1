/*
 * Makes the allotment page for moulding plants from ImmAllotListController.
 */
import { allotmentPage } from './allotmentPage';
import { ImmAllotListController } from './ImmAllotListController';

export const AllotListPage = allotmentPage(ImmAllotListController);
