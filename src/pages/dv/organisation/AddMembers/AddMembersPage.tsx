/*
 * Draws each person with an avatar made from the name and a face of name and phone, and hands both
 * to the picker page along with the controller.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { Avatar } from '../Avatar';
import { AddMembersController } from './AddMembersController';

interface Props {
  row: OrganizeEntity;
}

const Picture = ({ row: { name } }: Props) => <Avatar name={name} />;
const Face = ({ row: { name, phone } }: Props) => <ChoiceFace name={name} text={phone} />;

export const AddMembersPage = pickerPage(AddMembersController, { Picture, Face, confirmsBelow: true });
