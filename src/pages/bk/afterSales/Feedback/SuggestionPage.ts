/*
 * Builds the suggestion page by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { SuggestionController } from './SuggestionController';

export const SuggestionPage = formPage(SuggestionController);
