/*
 * Joins the controller of a call's history to the general form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { CallDetailController } from './CallDetailController';

export const CallDetailPage = formPage(CallDetailController);
