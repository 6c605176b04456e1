/*
 * Makes the form page that `MachineController` runs for its routes.
 */
import { formPage } from '@/page_kit/form/formPage';
import { MachineController } from './MachineController';

export const MachinePage = formPage(MachineController);
