/*
 * Joins the form controller for a new delivery to the shared form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddIncomingController } from './AddIncomingController';

export const AddIncomingPage = formPage(AddIncomingController);
