/*
 * Adds a head button to the shared picker page. While canAdd holds it opens the form for a new
 * department; otherwise, as during a search or a move, Confirm takes its place.
 */
import plus from 'assets/images/partner/add.svg';
import { Confirm, pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { SelectDeptController } from './SelectDeptController';

const Head = ({ controller }: { controller: SelectDeptController }) =>
  controller.canAdd ? (
    <DvHeadButton tooltip={S.loaded.add_department} icon={plus} onTap={() => void controller.add()} />
  ) : (
    <Confirm controller={controller} />
  );

export const SelectDeptPage = pickerPage(SelectDeptController, { Head });
