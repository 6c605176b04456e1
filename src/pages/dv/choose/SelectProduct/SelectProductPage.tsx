/*
 * Joins the product controller to the shared picker page, with parts taken from productParts.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { productParts } from '../productParts';
import { SelectProductController } from './SelectProductController';

export const SelectProductPage = pickerPage(SelectProductController, productParts);
