/*
 * Joins the controller of the CNC planning form to the common form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { CncAddTaskController } from './CncAddTaskController';

export const CncAddTaskPage = formPage(CncAddTaskController);
