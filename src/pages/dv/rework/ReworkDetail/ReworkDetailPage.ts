/*
 * Builds the detail page by handing its controller to `formPage`.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ReworkDetailController } from './ReworkDetailController';

export const ReworkDetailPage = formPage(ReworkDetailController);
