import { Navigator } from '@/core_kit/pages/Navigator';

export const pushRemake = () => Navigator.push('/Remake');
