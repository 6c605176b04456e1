import file from 'assets/images/cloudPan/file.svg';
import folder from 'assets/images/cloudPan/folder.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { held } from '@/core_kit/held';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { inWholes } from '@/ui_kit/inWholes';
import style from './FileRow.module.css';

interface Props {
  name: string | null;
  isFolder?: boolean;
  /** Who has brought it; or how much is in a folder. */
  aside?: string | null;
  /** Below the name, from one end of the line to the other. */
  children?: ComponentChildren;
  /** Whether it is ticked, where several can be chosen. */
  ticked?: boolean;
  onTap: () => unknown;
  /** It was held for a while: where several can be chosen, that begins with this one. */
  onHold?: () => unknown;
}

/** A file or a folder in a list. */
export const FileRow = ({ name, isFolder, aside, children, ticked, onTap, onHold }: Props) => (
  <DvInkWell
    large
    class={style.row}
    role={ticked === undefined ? undefined : 'checkbox'}
    aria-checked={ticked}
    onTap={() => void onTap()}
    {...(onHold && held(onHold))}
  >
    {ticked !== undefined && <DvCheckBox value={ticked} />}
    <DvIcon src={isFolder ? folder : file} class={style.icon} />
    <span class={style.text}>
      <span class={style.line}>
        <strong class={style.name}>{inWholes(name)}</strong>
        <span class={style.aside}>{aside}</span>
      </span>
      {children && <span class={`${style.line} ${style.below}`}>{children}</span>}
    </span>
  </DvInkWell>
);
