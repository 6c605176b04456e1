/*
 * Makes the person's form page out of PersonController.
 */
import { formPage } from '@/page_kit/form/formPage';
import { PersonController } from './PersonController';

export const PersonPage = formPage(PersonController);
