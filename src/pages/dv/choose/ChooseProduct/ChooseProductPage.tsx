/*
 * Joins the product controller with the row parts from productParts into a page.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { productParts } from '../productParts';
import { ChooseProductController } from './ChooseProductController';

export const ChooseProductPage = pickerPage(ChooseProductController, productParts);
