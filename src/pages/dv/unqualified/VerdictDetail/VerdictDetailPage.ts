/*
 * Makes a page from VerdictDetailController, with no card given to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { VerdictDetailController } from './VerdictDetailController';

export const VerdictDetailPage = formPage(VerdictDetailController);
