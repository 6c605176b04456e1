/*
 * Builds a page by handing LabelFormController to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { LabelFormController } from './LabelFormController';

export const LabelFormPage = formPage(LabelFormController);
