/*
 * Makes a page from UnqualifiedFormController through formPage, passing nothing else.
 */
import { formPage } from '@/page_kit/form/formPage';
import { UnqualifiedFormController } from './UnqualifiedFormController';

export const UnqualifiedFormPage = formPage(UnqualifiedFormController);
