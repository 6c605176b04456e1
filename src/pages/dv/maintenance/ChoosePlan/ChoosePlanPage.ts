/*
 * Makes the picker page for choosing a maintenance plan.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChoosePlanController } from './ChoosePlanController';

export const ChoosePlanPage = pickerPage(ChoosePlanController);
