import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ProductFace } from '../ProductFace';
import { ChooseProductController } from './ChooseProductController';

export const ChooseProductPage = pickerPage(ChooseProductController, { Face: ProductFace });
