/*
 * Makes a form page out of ImmBulkEditController and exports it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ImmBulkEditController } from './ImmBulkEditController';

export const ImmBulkEditPage = formPage(ImmBulkEditController);
