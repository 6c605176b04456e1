import { Navigator } from '@/core_kit/pages/Navigator';

export const goHelpMacDetailPage = (macId: string | null) => Navigator.push('/HelpMacDetailPage', { macId });
export const goHelpMacChangeRecordPage = (helpMacId: string | null) => Navigator.push('/HelpMacChangeRecordPage', { helpMacId });
export const goHelpMacAlarmRecordPage = (helpMacId: string | null) => Navigator.push('/HelpMacAlarmRecordPage', { helpMacId });
