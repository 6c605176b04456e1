/*
 * Draws a document's name with a close button beside it and reports taps on either to its owner,
 * which has to remove the chip itself, as no state is kept here.
 */
import close from 'assets/images/common/close.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './FileChip.module.css';

interface Props {
  name: string;
  side: 'left' | 'right';
  onTap: () => void;
  onClose: () => void;
}

/** Keeps the document at hand that was looked at last. */
export const FileChip = ({ name, side, onTap, onClose }: Props) => (
  <div class={`${style.chip} ${side === 'left' ? style.left : ''}`}>
    <DvInkWell guarded class={style.name} onTap={onTap}>
      {name}
    </DvInkWell>
    <DvInkWell class={style.close} aria-label={S.loaded.cancel} onTap={onClose}>
      <DvIcon src={close} />
    </DvInkWell>
  </div>
);
