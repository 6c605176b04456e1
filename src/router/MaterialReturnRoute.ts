import { Navigator } from '@/core_kit/pages/Navigator';

export const goMaterialReturnHomePage = () => Navigator.push('/MaterialReturn');
