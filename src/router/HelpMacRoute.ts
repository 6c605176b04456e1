import { Navigator } from '@/core_kit/pages/Navigator';

export const goHelpMacDetailPage = (machineId: string | null) => Navigator.push('/HelpMacDetailPage', { machineId });
export const goHelpMacChangeRecordPage = (helpMacId: string | null) => Navigator.push('/HelpMacChangeRecordPage', { helpMacId });
export const goHelpMacAlarmRecordPage = (helpMacId: string | null) => Navigator.push('/HelpMacAlarmRecordPage', { helpMacId });
