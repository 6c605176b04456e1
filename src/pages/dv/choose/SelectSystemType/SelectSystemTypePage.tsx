/*
 * Needs nothing beyond the shared picker page and its controller.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { SelectSystemTypeController } from './SelectSystemTypeController';

export const SelectSystemTypePage = pickerPage(SelectSystemTypeController);
