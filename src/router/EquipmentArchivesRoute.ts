import { Navigator } from '@/core_kit/pages/Navigator';

export const goDeviceHomePage = () => Navigator.push('/DeviceHomePage');
