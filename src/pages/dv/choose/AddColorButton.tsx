import plus from 'assets/images/mainStation/tianjia_right.png';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

export const AddColorButton = ({ controller }: { controller: { add: () => Promise<void> } }) => (
  <DvHeadButton tooltip={S.loaded.add_color} icon={plus} onTap={() => void controller.add()} />
);
