/*
 * Ties the trial form's controller to the shared form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { TrialFormController } from './TrialFormController';

export const TrialFormPage = formPage(TrialFormController);
