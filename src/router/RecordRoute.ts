import { Navigator } from '@/core_kit/pages/Navigator';
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';

// What the machines have recorded
export const goProductionRecord = () => Navigator.push('/ProductionRecord');
export const pushAlertRecord = () => Navigator.push('/AlertRecord');
export const pushAlertDetail = (entity: AlertRecordEntity) => Navigator.push('/AlertDetail', { entity });
export const pushParaEditRecord = () => Navigator.push('/ParaEditRecord');
export const goInfoModuleHomePage = () => Navigator.push('/InfoModuleHomePage');
export const pushDateBack = () => Navigator.push('/DateBack');
