/*
 * Builds the page for choosing a dialling code out of the shared picker page, adding only a Face
 * that shows the country with its code.
 */
import type { OrgAreaEntity } from '@/entity/organisation/OrgAreaEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { UserAreaController } from './UserAreaController';
import style from './UserAreaPage.module.css';

const Face = ({ row: { country, code } }: { row: OrgAreaEntity }) => (
  <ChoiceFace name={country}>
    <span class={style.code}>{code}</span>
  </ChoiceFace>
);

export const UserAreaPage = pickerPage(UserAreaController, { Face });
