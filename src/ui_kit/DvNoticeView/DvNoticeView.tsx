import close from 'assets/images/common/ic_close_blue.png';
import notice from 'assets/images/common/ic_notice_inform.png';
import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvIntl } from '../DvIntl';
import { DvMarquee } from '../DvMarquee/DvMarquee';
import style from './DvNoticeView.module.css';

interface Props {
  text?: string;
  /** In place of plain text. */
  children?: ComponentChildren;
  /** Offers a close button. */
  onClose?: () => void;
}

/** A strip with an announcement that runs through it. */
export const DvNoticeView = ({ text, children = text, onClose }: Props) => (
  <div role="status" class={style.notice}>
    <img src={notice} alt="" />
    <DvMarquee>{children}</DvMarquee>
    {onClose && (
      <DvInkWell class={style.close} aria-label={DvIntl.currentResource.me_is_know} onTap={onClose}>
        <img src={close} alt="" />
      </DvInkWell>
    )}
  </div>
);
