/*
 * Binds the person chooser to the shared picker page, with a row face, a head button and a line
 * above the lists. The mode decides the head: one that asks for a time gets a button leading to
 * chooseTime, the others get Confirm.
 */
import { Confirm, pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { ChooseUserController } from './ChooseUserController';
import { UserFace } from './UserFace';

interface Props {
  controller: ChooseUserController;
}

const Head = ({ controller }: Props) =>
  controller.mode?.asksForTime ? (
    <DvHeadButton onTap={() => void controller.chooseTime()}>{S.loaded.not_allocation_person}</DvHeadButton>
  ) : (
    <Confirm controller={controller} />
  );

/**
 * Anything but a string leaves the line out.
 */
const Recommended = ({ controller: { args } }: Props) =>
  typeof args.recommendFixPerson === 'string' ? (
    <DvDetailsItemView title={S.loaded.recommend_fix_person_label} value={args.recommendFixPerson} />
  ) : null;

export const ChooseUserPage = pickerPage(ChooseUserController, { Face: UserFace, Head, Above: Recommended });
