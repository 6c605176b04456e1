/*
 * Joins the form page frame with the controller that saves a backup.
 */
import { formPage } from '@/page_kit/form/formPage';
import { ProcessBackupController } from './ProcessBackupController';

export const ProcessBackupPage = formPage(ProcessBackupController);
