/*
 * Makes the page with an assembly plan's details.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AssyPlanDetailController } from './AssyPlanDetailController';

export const PlanDetailAssemblyPage = formPage(AssyPlanDetailController);
