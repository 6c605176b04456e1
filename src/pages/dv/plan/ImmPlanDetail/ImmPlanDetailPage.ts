/*
 * Makes the moulding plan's detail page from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ImmPlanDetailController } from './ImmPlanDetailController';

export const IMMPlanDetailPage = formPage(ImmPlanDetailController);
