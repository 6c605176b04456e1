import { pickerPage } from '@/page_kit/picker/pickerPage';
import { AddColorButton } from '../AddColorButton';
import { ColorFace } from '../ColorFace';
import { SelectProductColorController } from './SelectProductColorController';

export const SelectProductColorPage = pickerPage(SelectProductColorController, {
  Face: ColorFace,
  Head: AddColorButton,
  confirmsBelow: true,
});
