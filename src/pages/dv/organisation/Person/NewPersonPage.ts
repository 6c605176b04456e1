/*
 * Builds the form page for a new person from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { NewPersonController } from './NewPersonController';

export const NewPersonPage = formPage(NewPersonController);
