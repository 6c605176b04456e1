/*
 * Builds the page from the controller and a face that shows a mould's name, number and production
 * state.
 */
import type { TaskMoldEntity } from '@/entity/choose/MoldEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { ChooseActiveMoldController } from './ChooseActiveMoldController';

/**
 * Status '1' gets the green tag; every other value, null included, gets the orange one.
 */
const Face = ({ row: { name, no, status } }: { row: TaskMoldEntity }) => (
  <ChoiceFace name={name} text={no}>
    {status === '1' ? (
      <DvTagView text={S.loaded.in_product} color="#34c759" />
    ) : (
      <DvTagView text={S.loaded.wait_product} color="#ff9f0a" />
    )}
  </ChoiceFace>
);

export const ChooseActiveMoldPage = pickerPage(ChooseActiveMoldController, { Face });
