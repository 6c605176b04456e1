/*
 * Makes a page out of FixRecordController by handing it to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FixRecordController } from './FixRecordController';

export const FixRecordPage = formPage(FixRecordController);
