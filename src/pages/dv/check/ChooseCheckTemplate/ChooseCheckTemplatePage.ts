/*
 * Turns ChooseCheckTemplateController into a page by way of pickerPage.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseCheckTemplateController } from './ChooseCheckTemplateController';

export const ChooseCheckTemplatePage = pickerPage(ChooseCheckTemplateController);
