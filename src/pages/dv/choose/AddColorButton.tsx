import plus from 'assets/images/partner/add.svg';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import type { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

interface Props {
  controller: PickerController<ProductColorEntity> & { add: () => Promise<void> };
}

/** Stands there once the colours are known: what is made up must be none of them, and leaves chosen what was. */
export function AddColorButton({ controller }: Props) {
  const { lists, isLoaded, isReading, failure } = controller;
  const hasNone = isLoaded && !isReading && failure === undefined;
  if (!hasNone && !lists.some(({ isOffered }) => isOffered)) return null;
  return <DvHeadButton tooltip={S.loaded.add_color} icon={plus} onTap={() => void controller.add()} />;
}
