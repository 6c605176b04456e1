/*
 * Makes the picker page for a person's roles.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { RolesOfPersonController } from './RolesOfPersonController';

export const RolesOfPersonPage = pickerPage(RolesOfPersonController);
