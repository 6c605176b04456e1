/*
 * Makes a form page out of the controller for repair applications.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FixApplyController } from './FixApplyController';

export const FixApplyPage = formPage(FixApplyController);
