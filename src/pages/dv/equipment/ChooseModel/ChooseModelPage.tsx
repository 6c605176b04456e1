/*
 * Draws the entries of `ChooseModelController`, with an arrow on those that have a list `below`
 * them. Even an empty list brings the arrow.
 */
import arrow from 'assets/images/common/right.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { ModelEntry } from '@/entity/equipment/MachineArchiveEntities';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseModelController } from './ChooseModelController';

const Face = ({ row: { name, below } }: { row: ModelEntry }) => (
  <ChoiceFace name={name}>{below && <DvIcon src={arrow} />}</ChoiceFace>
);

export const ChooseModelPage = pickerPage(ChooseModelController, { Face });
