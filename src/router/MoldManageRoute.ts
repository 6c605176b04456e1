import { Navigator } from '@/core_kit/pages/Navigator';

export const goMoldManageListPage = (title?: string) => Navigator.push('/MoldManageListPage', { title });
