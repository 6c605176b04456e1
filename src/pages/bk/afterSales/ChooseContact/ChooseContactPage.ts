/*
 * Wraps ChooseContactController in the picker page that shows it.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseContactController } from './ChooseContactController';

export const ChooseContactPage = pickerPage(ChooseContactController);
