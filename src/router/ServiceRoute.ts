import { Navigator } from '@/core_kit/pages/Navigator';

// The services around the app, which the discovery tab offers.
export const goRepairPage = () => Navigator.push('/BkRepairPage');
export const goFreeMaintenancePage = () => Navigator.push('/FreeMaintenancePage');
export const goUseTutorialPage = () => Navigator.push('/UseTutorialPage');
export const goRawMaterialPage = () => Navigator.push('/RawMaterialPage');
