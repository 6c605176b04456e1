/*
 * Opens the details by `machineId`, but the change and alarm records by `auxiliaryId`: callers
 * must keep the two ids apart.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goHelpMacDetailPage = (machineId: string | null) => Navigator.push('/HelpMacDetailPage', { machineId });
export const goHelpMacChangeRecordPage = (auxiliaryId: string | null) =>
  Navigator.push('/HelpMacChangeRecordPage', { auxiliaryId });
export const goHelpMacAlarmRecordPage = (auxiliaryId: string | null) =>
  Navigator.push('/HelpMacAlarmRecordPage', { auxiliaryId });
