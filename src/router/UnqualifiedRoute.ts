import { Navigator } from '@/core_kit/pages/Navigator';

export const goUnqualifiedHomePage = () => Navigator.push('/UnqualifiedHomePage');
