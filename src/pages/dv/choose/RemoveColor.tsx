/*
 * Gives a colour with isAdded set a delete button that passes it to the controller's remove. Other
 * colours get null, so the place beside their name stays empty.
 */
import remove from 'assets/images/common/deleteGrey.svg';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import { S } from '@/resources/S';
import { DvIconButton } from '@/ui_kit/DvIconButton/DvIconButton';

interface Props {
  row: ProductColorEntity;
  controller: { remove: (color: ProductColorEntity) => void };
}

/** What users have made up, they can take back. */
export const RemoveColor = ({ row: color, controller }: Props) =>
  color.isAdded ? <DvIconButton icon={remove} label={S.loaded.delete} onTap={() => controller.remove(color)} /> : null;
