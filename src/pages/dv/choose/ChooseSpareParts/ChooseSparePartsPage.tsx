/*
 * Draws a spare part with name and number in the heading and the specification as text, and marks
 * the one chosen before.
 */
import type { SparePartEntity } from '@/entity/choose/SparePartEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseSparePartsController } from './ChooseSparePartsController';

interface Props {
  row: SparePartEntity;
  controller: ChooseSparePartsController;
}

/**
 * The test for an id comes first, or a part without one could match a chosenId that is missing
 * too.
 */
const Face = ({ row: { id, name, no, spec }, controller: { chosenId } }: Props) => (
  <ChoiceFace name={[name, no].filter(Boolean).join(' | ')} text={spec} isCurrent={Boolean(id) && id === chosenId} />
);

export const ChooseSparePartsPage = pickerPage(ChooseSparePartsController, { Face });
