/*
 * Builds a picker page whose rows show name and number in one line.
 */
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import type { Choosable } from '@/page_kit/picker/ChoiceList';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ChooseSubjectController } from './ChooseSubjectController';

/**
 * 'Gear' and '12' give 'Gear | 12'; an empty part is dropped together with its bar.
 */
const Face = ({ row: { name, no } }: { row: Choosable }) => <ChoiceFace name={[name, no].filter(Boolean).join(' | ')} />;

export const ChooseSubjectPage = pickerPage(ChooseSubjectController, { Face });
