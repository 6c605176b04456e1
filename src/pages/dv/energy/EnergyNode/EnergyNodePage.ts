/*
 * Makes the form page that EnergyNodeController fills with rows and actions.
 */
import { formPage } from '@/page_kit/form/formPage';
import { EnergyNodeController } from './EnergyNodeController';

export const EnergyNodePage = formPage(EnergyNodeController);
