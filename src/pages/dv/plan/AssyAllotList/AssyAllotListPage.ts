/*
 * Makes the allotment page for assembly plants.
 */
import { allotmentPage } from '../AllotList/allotmentPage';
import { AssyAllotListController } from './AssyAllotListController';

export const PlanAllotListAssemblyPage = allotmentPage(AssyAllotListController);
