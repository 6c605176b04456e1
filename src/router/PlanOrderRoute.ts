import { Navigator } from '@/core_kit/pages/Navigator';

export const goPlanListPage = () => Navigator.push('/PlanListPage');
