/*
 * Builds the read-only page of a stop from its controller's rows.
 */
import { formPage } from '@/page_kit/form/formPage';
import { StopDetailController } from './StopDetailController';

export const StopDetailPage = formPage(StopDetailController);
