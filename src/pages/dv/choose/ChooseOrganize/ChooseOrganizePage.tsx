/*
 * Draws the rows of the picker for people, roles and departments, with the phone as the second
 * text. The picture depends on the phone being exactly null, so a person whose phone is an empty
 * text still gets one.
 */
import man from 'assets/images/common/man.svg';
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseOrganizeController } from './ChooseOrganizeController';

interface Props {
  row: OrganizeEntity;
}

/** Only people have a phone, and a face. */
const Picture = ({ row: { phone } }: Props) => (phone === null ? null : <ChoicePicture imgKey={null} noPicture={man} />);
const Face = ({ row: { name, phone } }: Props) => <ChoiceFace name={name} text={phone} />;

export const ChooseOrganizePage = pickerPage(ChooseOrganizeController, { Picture, Face });
