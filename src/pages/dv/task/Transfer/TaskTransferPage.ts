/*
 * Makes a form page of the controller that hands on a task.
 */
import { formPage } from '@/page_kit/form/formPage';
import { TaskTransferController } from './TaskTransferController';

export const TaskTransferPage = formPage(TaskTransferController);
