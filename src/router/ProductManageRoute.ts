import { Navigator } from '@/core_kit/pages/Navigator';

export const goProductRecordListPage = () => Navigator.push('/ProductRecordListPage');
