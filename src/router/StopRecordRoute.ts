import { Navigator } from '@/core_kit/pages/Navigator';

export const goStopRecord = () => Navigator.push('/StopRecord');
