import urgentFlag from 'assets/images/common/urgent.svg';
import { DvImage } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import type { MachineCellProps } from './BriefCell';
import style from './CardParts.module.css';

export const Urgent = ({ row }: MachineCellProps) =>
  row.urgent === '1' ? <img class={style.mark} src={urgentFlag} alt="" /> : null;

interface PictureProps {
  shownKey: string | null;
  /** What a tap shows in full: keys joined by commas. */
  keys: string | null;
  placeholder: string;
}

/** A tap shows it in full. It is no button, as the card around it is one. */
export const Picture = ({ shownKey, keys, placeholder }: PictureProps) => {
  const preview = (event: Event) => {
    event.stopPropagation();
    void FilePreviewUtil.previewImg((keys ?? '').split(',').map((imgKey) => ({ type: 'oss', imgKey })));
  };
  return (
    <span data-own-tap style={{ display: 'contents' }} onClick={preview}>
      <DvImage type="oss" imgKey={shownKey} placeholder={placeholder} class={style.picture} />
    </span>
  );
};

/** How much of the plan is done, and the card's last field. */
export const Progress = ({ row }: MachineCellProps) => (
  <div class={style.progress}>
    <DvHorizontalProgressBar label={S.loaded.completed} value={Number(row.finishNumber)} maxValue={Number(row.planNumber)} />
    <span class={style.blue}>{row.T3}</span>
  </div>
);
