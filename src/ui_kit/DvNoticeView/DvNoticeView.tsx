import close from 'assets/images/common/closeBlue.svg';
import notice from 'assets/images/common/notice.svg';
import type { ComponentChildren } from 'preact';
import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { oneAtATime } from '@/core_kit/oneAtATime';
import { S } from '@/resources/S';
import { DvMarquee } from '../DvMarquee/DvMarquee';
import style from './DvNoticeView.module.css';

interface Props {
  text?: string;
  /** In place of plain text. */
  children?: ComponentChildren;
  /** Offers a close button. Until its promise is settled, further taps do nothing. */
  onClose?: () => Promise<unknown>;
}

/** A strip with an announcement that runs through it. */
export function DvNoticeView({ text, children = text, onClose }: Props) {
  const [once] = useState(oneAtATime);
  return (
    <div role="status" class={style.notice}>
      <img src={notice} alt="" />
      <DvMarquee>{children}</DvMarquee>
      {onClose && (
        <DvInkWell class={style.close} aria-label={S.loaded.me_is_know} onTap={() => void once(onClose)}>
          <img src={close} alt="" />
        </DvInkWell>
      )}
    </div>
  );
}
