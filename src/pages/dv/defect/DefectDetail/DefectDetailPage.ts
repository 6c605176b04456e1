/*
 * Makes the detail page of a defect record from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { DefectDetailController } from './DefectDetailController';

export const DefectDetailPage = formPage(DefectDetailController);
