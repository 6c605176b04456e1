/*
 * Makes the page for entering defective products from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddDefectController } from './AddDefectController';

export const AddDefectPage = formPage(AddDefectController);
