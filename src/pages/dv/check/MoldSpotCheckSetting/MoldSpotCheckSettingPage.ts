/*
 * Turns MoldSpotCheckSettingController into a page by way of formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { MoldSpotCheckSettingController } from './MoldSpotCheckSettingController';

export const MoldSpotCheckSettingPage = formPage(MoldSpotCheckSettingController);
