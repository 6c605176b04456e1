import { Navigator } from '@/core_kit/pages/Navigator';
import { settings } from '@/core_kit/settings';

// The services around the app, which the discovery tab offers.
export const goRepairPage = () => Navigator.push('/BkRepairPage');
export const goFreeMaintenancePage = () => Navigator.push('/FreeMaintenancePage');
export interface FreeRequestArgs {
  /** The request that shows; without one, a new one is written. */
  caseID?: string | null;
  isDetail: boolean;
}
/** Closed with true when a request has been sent. */
export const goFreeRequestPage = (caseID?: string | null) =>
  Navigator.push('/FreeMaintenance', { caseID, isDetail: Boolean(caseID) } satisfies FreeRequestArgs) as Promise<
    true | undefined
  >;
export const goUseTutorialPage = () => Navigator.push('/UseTutorialPage');
/** Shows how the hardware is installed. */
export const videoPlay = async (title: string) =>
  Navigator.push('/VideoPlayPage', { url: (await settings()).installationVideo, title });
export const goRawMaterialPage = () => Navigator.push('/RawMaterialPage');
