/*
 * Wraps AddContactController in the form page that shows it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddContactController } from './AddContactController';

export const AddContactPage = formPage(AddContactController);
