import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMainStationManage = () => Navigator.push('/MainStationManage');
