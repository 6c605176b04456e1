import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ProductFace } from '../ProductFace';
import { SelectProductController } from './SelectProductController';

export const SelectProductPage = pickerPage(SelectProductController, { Face: ProductFace });
