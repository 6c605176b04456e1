import type { ComponentProps } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { ChoiceFace } from './ChoiceFace';
import { ChoicePicture } from './ChoicePicture';
import style from './picker.module.css';

interface Props
  extends ComponentProps<typeof ChoicePicture>, Pick<ComponentProps<typeof ChoiceFace>, 'name' | 'text' | 'children'> {
  onTap: () => void;
}

/** A thing in an archive. It looks as where it can be chosen; here a tap opens it. */
export const ArchiveRow = ({ name, text, children, onTap, ...picture }: Props) => (
  <div class={style.row}>
    <ChoicePicture {...picture} />
    <DvInkWell class={style.choice} onTap={onTap}>
      <ChoiceFace name={name} text={text}>
        {children}
      </ChoiceFace>
    </DvInkWell>
  </div>
);
