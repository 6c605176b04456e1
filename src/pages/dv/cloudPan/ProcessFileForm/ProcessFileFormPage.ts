/*
 * Joins the form page frame with the controller that writes documents.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ProcessFileFormController } from './ProcessFileFormController';

export const ProcessFileFormPage = formPage(ProcessFileFormController);
