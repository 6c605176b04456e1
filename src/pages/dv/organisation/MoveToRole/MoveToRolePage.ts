/*
 * Builds the role picker page from its controller, without drawing parts of its own.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { MoveToRoleController } from './MoveToRoleController';

export const MoveToRolePage = pickerPage(MoveToRoleController);
