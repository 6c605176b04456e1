/*
 * Opens the home page for incoming goods, without arguments.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goInComingHomePage = () => Navigator.push('/InComingHomePage');
