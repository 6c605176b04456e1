/*
 * Joins the form page to the controller for bound material.
 */
import { formPage } from '@/page_kit/form/formPage';
import { MaterialBindingController } from './MaterialBindingController';

export const MaterialBindingPage = formPage(MaterialBindingController);
