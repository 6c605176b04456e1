/*
 * Builds the page of the repair form from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FixEditController } from './FixEditController';

export const FixEditPage = formPage(FixEditController);
