/*
 * Makes the page for allotting a step from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StepAllotTaskController } from './StepAllotTaskController';

export const StepAllotTaskPage = formPage(StepAllotTaskController);
