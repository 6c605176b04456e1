/*
 * Builds the picker page from FixSelectController, and draws each row as the entry's name,
 * followed by a pin icon if its showType is '1'.
 */
import pin from 'assets/images/common/pinned.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { FixEntryEntity } from '@/entity/repair/FixEntryEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { FixSelectController } from './FixSelectController';
import style from './FixSelectPage.module.css';

/** What the plant has pinned to the top is marked. */
const Face = ({ row: { name, showType } }: { row: FixEntryEntity }) => (
  <ChoiceFace name={name}>{showType === '1' && <DvIcon src={pin} class={style.pin} />}</ChoiceFace>
);

/**
 * Face reads the row alone, so it needs nothing from the controller.
 */
export const FixSelectPage = pickerPage(FixSelectController, { Face });
