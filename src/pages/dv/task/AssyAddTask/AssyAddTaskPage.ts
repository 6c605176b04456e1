/*
 * Makes a form page out of the controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AssyAddTaskController } from './AssyAddTaskController';

export const AssyAddTaskPage = formPage(AssyAddTaskController);
