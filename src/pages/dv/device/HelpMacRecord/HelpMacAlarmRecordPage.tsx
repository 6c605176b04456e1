/*
 * Joins the shared record view to the alarm controller to form a page.
 */
import { page } from '@/core_kit/pages/page';
import { HelpMacAlarmRecordController } from './HelpMacRecordController';
import { HelpMacRecordView } from './HelpMacRecordView';

export const HelpMacAlarmRecordPage = page(HelpMacAlarmRecordController, HelpMacRecordView);
