/*
 * Opens the forgotten password page, passing on a phone number if given.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goForgetPwdPage = (phone?: string) => Navigator.push('/ForgetPwdPage', { phone });
