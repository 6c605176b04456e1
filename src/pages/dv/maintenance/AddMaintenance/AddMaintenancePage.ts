/*
 * Makes the page of the form that starts a maintenance.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddMaintenanceController } from './AddMaintenanceController';

export const AddMaintenancePage = formPage(AddMaintenanceController);
