/*
 * Wraps ChangeCompanyController in a picker page with confirmsBelow set.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChangeCompanyController } from './ChangeCompanyController';

export const ChangeCompanyPage = pickerPage(ChangeCompanyController, { confirmsBelow: true });
