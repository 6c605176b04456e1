/*
 * Builds the role picker page with its own face for each row, the name of the role and an arrow,
 * while the controller loads the roles and sends the move.
 */
import arrow from 'assets/images/common/right.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { MoveToRoleController } from './MoveToRoleController';

const Face = ({ row: { name } }: { row: OrganizeEntity }) => (
  <ChoiceFace name={name}>
    <DvIcon src={arrow} />
  </ChoiceFace>
);

export const MoveToRolePage = pickerPage(MoveToRoleController, { Face });
