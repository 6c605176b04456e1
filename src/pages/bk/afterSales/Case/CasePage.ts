/*
 * Wraps CaseController in the form page that shows it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { CaseController } from './CaseController';

export const CasePage = formPage(CaseController);
