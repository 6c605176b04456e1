/*
 * Makes the page for a plan's step from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { PlanStepController } from './PlanStepController';

export const PlanStepPage = formPage(PlanStepController);
