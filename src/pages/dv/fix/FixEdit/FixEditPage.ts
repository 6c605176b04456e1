/*
 * Builds the page by handing FixEditController to the shared formPage.
 */
import { formPage } from '@/utils/form/formPage';
import { FixEditController } from './FixEditController';

export const FixEditPage = formPage(FixEditController);
