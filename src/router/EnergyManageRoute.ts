/*
 * Opens the energy management page, which gets no arguments.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goEnergyManagerPage = () => Navigator.push('/EnergyManagerPage');
