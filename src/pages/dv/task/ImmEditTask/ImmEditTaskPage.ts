/*
 * Makes a form page out of ImmEditTaskController and exports it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ImmEditTaskController } from './ImmEditTaskController';

export const ImmEditTaskPage = formPage(ImmEditTaskController);
