/*
 * Makes the page for binding material to a task.
 */
import { formPage } from '@/page_kit/form/formPage';
import { TaskBindingController } from './TaskBindingController';

export const TaskBindingPage = formPage(TaskBindingController);
