/*
 * Joins the controller, the row and the line about the screening into one page.
 */
import { listPage } from '@/page_kit/list/listPage';
import { Screening } from './Screening';
import { StopRecordController } from './StopRecordController';
import { StopRow } from './StopRow';

export const StopRecordPage = listPage(StopRecordController, StopRow, Screening);
