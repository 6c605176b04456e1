import type { ComponentChild, ComponentProps } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { ChoiceFace } from './ChoiceFace';
import style from './picker.module.css';

interface Props extends Pick<ComponentProps<typeof ChoiceFace>, 'name' | 'text' | 'children'> {
  picture?: ComponentChild;
  /** Where several can be ticked. */
  ticked?: boolean;
  /** Without it the row is only read. */
  onTap?: () => void;
}

/** Something in a list, which looks as it does where it can be chosen. */
export function FaceRow({ picture, ticked, onTap, ...face }: Props) {
  const tick = ticked !== undefined && ({ role: 'checkbox', 'aria-checked': ticked } as const);
  return (
    <div class={style.row}>
      {tick && <DvCheckBox value={ticked!} />}
      {picture}
      {onTap ? (
        <DvInkWell {...tick} class={style.choice} onTap={onTap}>
          <ChoiceFace {...face} />
        </DvInkWell>
      ) : (
        <span class={style.choice}>
          <ChoiceFace {...face} />
        </span>
      )}
    </div>
  );
}
