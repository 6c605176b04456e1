/*
 * Makes a form page out of StepTaskEditController and exports it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StepTaskEditController } from './StepTaskEditController';

export const StepTaskEditPage = formPage(StepTaskEditController);
