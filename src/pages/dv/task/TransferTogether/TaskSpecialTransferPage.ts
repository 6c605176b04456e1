/*
 * Makes a page out of the special transfer controller with `formPage`.
 */
import { formPage } from '@/page_kit/form/formPage';
import { TaskSpecialTransferController } from './TaskSpecialTransferController';

export const TaskSpecialTransferPage = formPage(TaskSpecialTransferController);
