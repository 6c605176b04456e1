/*
 * Makes the page for adding an assembly plan.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AssyPlanAddController } from './AssyPlanAddController';

export const PlanAddAssemblyPage = formPage(AssyPlanAddController);
