/*
 * Makes the page that `ChooseGroupController` drives, with the default look.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseGroupController } from './ChooseGroupController';

export const ChooseGroupPage = pickerPage(ChooseGroupController);
