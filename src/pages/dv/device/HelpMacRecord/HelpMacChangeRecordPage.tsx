/*
 * Joins the shared record view to the change controller to form a page.
 */
import { page } from '@/core_kit/pages/page';
import { HelpMacChangeRecordController } from './HelpMacRecordController';
import { HelpMacRecordView } from './HelpMacRecordView';

export const HelpMacChangeRecordPage = page(HelpMacChangeRecordController, HelpMacRecordView);
