/*
 * Builds the page for calling help from AddCallController through formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddCallController } from './AddCallController';

export const AddCallPage = formPage(AddCallController);
