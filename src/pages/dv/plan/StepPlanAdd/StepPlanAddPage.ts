/*
 * Builds the page for adding a plan from its form controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StepPlanAddController } from './StepPlanAddController';

export const StepPlanAddPage = formPage(StepPlanAddController);
