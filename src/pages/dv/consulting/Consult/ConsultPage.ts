/*
 * Binds the consult form's controller to the shared form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ConsultController } from './ConsultController';

export const ConsultPage = formPage(ConsultController);
