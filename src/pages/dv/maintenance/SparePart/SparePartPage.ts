/*
 * Joins the controller of a spare part to the common form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { SparePartController } from './SparePartController';

export const SparePartPage = formPage(SparePartController);
