/*
 * Makes a form page of the controller that transfers material.
 */
import { formPage } from '@/page_kit/form/formPage';
import { TaskTransferMaterialController } from './TaskTransferMaterialController';

export const TaskTransferMaterialPage = formPage(TaskTransferMaterialController);
