/*
 * Uses the shared picker page unchanged; SelectClassController supplies everything particular.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { SelectClassController } from './SelectClassController';

export const SelectClassPage = pickerPage(SelectClassController);
