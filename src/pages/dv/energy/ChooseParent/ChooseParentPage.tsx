/*
 * Draws the picker for a parent, where dot is set only for an entry that has a top above it.
 */
import type { ParentEntry } from '@/entity/energy/energyChoices';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseParentController } from './ChooseParentController';

const Face = ({ row: { name, top } }: { row: ParentEntry }) => <ChoiceFace name={name} dot={top && ''} />;

export const ChooseParentPage = pickerPage(ChooseParentController, { Face });
