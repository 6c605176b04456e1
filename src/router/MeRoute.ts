import { Navigator } from '@/core_kit/pages/Navigator';

export const goSettingPage = () => Navigator.push('/SettingPage');
