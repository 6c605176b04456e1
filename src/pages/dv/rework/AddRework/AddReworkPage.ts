/*
 * Joins the form page to the controller that registers reworks.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddReworkController } from './AddReworkController';

export const AddReworkPage = formPage(AddReworkController);
