/*
 * Builds the feedback detail page by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FeedbackDetailController } from './FeedbackDetailController';

export const FeedbackDetailPage = formPage(FeedbackDetailController);
