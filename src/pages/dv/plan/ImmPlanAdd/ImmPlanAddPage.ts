/*
 * Makes the page for a new moulding plan from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ImmPlanAddController } from './ImmPlanAddController';

export const ImmPlanAddPage = formPage(ImmPlanAddController);
