/*
 * Joins the mould form's controller to the shared form page.
 */
import { formPage } from '@/page_kit/form/formPage';
import { MouldController } from './MouldController';

export const MouldPage = formPage(MouldController);
