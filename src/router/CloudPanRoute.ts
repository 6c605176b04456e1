import { Navigator } from '@/core_kit/pages/Navigator';

export const goCloudPanPage = () => Navigator.push('/CloudPanPage');
export const pushProgramCloudPanHome = () => Navigator.push('/ProgramCloudPan');
