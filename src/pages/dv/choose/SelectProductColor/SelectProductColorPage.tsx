/*
 * Shows the colours in the shared picker page, with RemoveColor beside each, AddColorButton in the
 * head and confirming below.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { AddColorButton } from '../AddColorButton';
import { RemoveColor } from '../RemoveColor';
import { SelectProductColorController } from './SelectProductColorController';

export const SelectProductColorPage = pickerPage(SelectProductColorController, {
  Aside: RemoveColor,
  Head: AddColorButton,
  confirmsBelow: true,
});
