import { Navigator } from '@/core_kit/pages/Navigator';

export const goCall = () => Navigator.push('/Call');
