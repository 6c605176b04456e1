/*
 * Makes the page of a single production user.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ProductionUserController } from './ProductionUserController';

export const ProductionUserPage = formPage(ProductionUserController);
