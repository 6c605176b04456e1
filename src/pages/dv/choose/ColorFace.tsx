/*
 * Draws a colour's name, with a delete button if isAdded is set. The button hands the colour to
 * the controller's remove. The span around it stops the click from bubbling on, so that a handler
 * further out does not take a deletion for a choice.
 */
import remove from 'assets/images/common/ic_delete_16_line.png';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { S } from '@/resources/S';
import { DvIconButton } from '@/ui_kit/DvIconButton/DvIconButton';

interface Props {
  row: ProductColorEntity;
  controller: { remove: (colour: ProductColorEntity) => void };
}

/** What users have made up, they can take back. */
export const ColorFace = ({ row: colour, controller }: Props) => (
  <ChoiceFace name={colour.name}>
    {colour.isAdded && (
      <span onClick={(event) => event.stopPropagation()}>
        <DvIconButton icon={remove} label={S.loaded.delete} onTap={() => controller.remove(colour)} />
      </span>
    )}
  </ChoiceFace>
);
