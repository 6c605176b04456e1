import man from 'assets/images/common/ic_touxiang_man.png';
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseOrganizeController } from './ChooseOrganizeController';

/** Only people have a phone. */
const Face = ({ row: { name, phone } }: { row: OrganizeEntity }) => (
  <ChoiceFace noPicture={phone === null ? undefined : man} name={name} text={phone} />
);

export const ChooseOrganizePage = pickerPage(ChooseOrganizeController, { Face });
