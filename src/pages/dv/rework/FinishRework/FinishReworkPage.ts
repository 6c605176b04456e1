/*
 * Joins the form page to the controller that finishes reworks.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FinishReworkController } from './FinishReworkController';

export const FinishReworkPage = formPage(FinishReworkController);
