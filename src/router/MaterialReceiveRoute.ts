import { Navigator } from '@/core_kit/pages/Navigator';

export const goMaterialReceiveHomePage = () => Navigator.push('/MaterialReceive');
