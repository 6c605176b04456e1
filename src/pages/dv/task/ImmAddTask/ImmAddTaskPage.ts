/*
 * Makes a form page out of ImmAddTaskController and exports it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ImmAddTaskController } from './ImmAddTaskController';

export const ImmAddTaskPage = formPage(ImmAddTaskController);
