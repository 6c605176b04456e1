import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTapStatusButton.module.css';

interface Props {
  text: string;
  icon: string;
  /** Shows in its place while a finger rests on the button. */
  pressedIcon: string;
  onTap: () => void;
}

/** A button that tells a machine what to do: it stands out as long as it is pressed, and says nothing of the machine. */
export const DvTapStatusButton = ({ text, icon, pressedIcon, onTap }: Props) => (
  <DvInkWell guarded class={style.button} onTap={onTap}>
    <DvIcon src={icon} class={style.rest} />
    <DvIcon src={pressedIcon} class={style.pressed} />
    {text}
  </DvInkWell>
);
