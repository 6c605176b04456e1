/*
 * Puts the mould picker together from the shared page, the mould's picture and a face with name
 * and number. ScanOrConfirm in the head shows the scan button if the controller's canScan is true.
 */
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { MouldPicture } from '../MouldPicture';
import { ScanOrConfirm } from '../ScanOrConfirm';
import { SelectMoldController } from './SelectMoldController';

const Face = ({ row: { name, no, associatedProduct } }: { row: MoldEntity }) => (
  <ChoiceFace name={name} text={no} isRelated={associatedProduct} />
);

export const SelectMoldPage = pickerPage(SelectMoldController, { Picture: MouldPicture, Face, Head: ScanOrConfirm });
