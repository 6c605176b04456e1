/*
 * Makes the page for the allotted steps from its controller.
 */
import { allotmentPage } from '../AllotList/allotmentPage';
import { StepAllotListController } from './StepAllotListController';

export const StepAllotListPage = allotmentPage(StepAllotListController);
