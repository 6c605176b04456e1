/*
 * Builds the page for a plan's details from its form controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StepPlanDetailController } from './StepPlanDetailController';

export const StepPlanDetailPage = formPage(StepPlanDetailController);
