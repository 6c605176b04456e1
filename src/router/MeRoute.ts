/*
 * Opens the settings, about, feedback, password and agreement pages; only the last takes
 * arguments, a title and a url.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goSettingPage = () => Navigator.push('/SettingPage');
export const goAboutUsPage = () => Navigator.push('/AboutUsPage');
export const goFeedBackPage = () => Navigator.push('/FeedBackPage');
export const goChangePasswordPage = () => Navigator.push('/ChangePasswordPage');
export const goAgreementPage = (title: string, url: string) => Navigator.push('/AgreementPage', { title, url });
