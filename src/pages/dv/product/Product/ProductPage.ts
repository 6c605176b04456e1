/*
 * Builds the product page from its form controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ProductController } from './ProductController';

export const ProductPage = formPage(ProductController);
