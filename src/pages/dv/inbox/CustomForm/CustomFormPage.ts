/*
 * Joins the shared form page to the controller that supplies its rows.
 */
import { formPage } from '@/page_kit/form/formPage';
import { CustomFormController } from './CustomFormController';

export const CustomFormPage = formPage(CustomFormController);
