/*
 * Makes a form page of StationController, for viewing, editing and adding alike.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StationController } from './StationController';

export const StationPage = formPage(StationController);
