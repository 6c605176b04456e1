import add from 'assets/images/common/ic_add_64.png';
import addDisabled from 'assets/images/common/ic_add_64_disabled.png';
import close from 'assets/images/common/ic_close_64.png';
import closeDisabled from 'assets/images/common/ic_close_64_disabled.png';
import changeTask from 'assets/images/common/ic_cutorder_64.png';
import changeTaskDisabled from 'assets/images/common/ic_cutorder_64_disabled.png';
import uploadDisabled from 'assets/images/common/ic_upload_64_disabled.png';
import upload from 'assets/images/common/ic_upload_64_enabled.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvFloatingButton.module.css';

const pictures = {
  add: [add, addDisabled],
  close: [close, closeDisabled],
  changeTask: [changeTask, changeTaskDisabled],
  upload: [upload, uploadDisabled],
} as const;

interface Props {
  type: keyof typeof pictures;
  label: string;
  /** Drawn in grey. It can still be tapped, so that the page can say why it does nothing. */
  disabled?: boolean;
  onTap: () => void;
}

/** The round button that floats over the lower right corner of a list. */
export const DvFloatingButton = ({ type, label, disabled, onTap }: Props) => (
  <DvInkWell aria-label={label} aria-disabled={disabled} class={style.button} onTap={onTap}>
    <DvIcon of={pictures[type][disabled ? 1 : 0]} class={style.picture} />
  </DvInkWell>
);
