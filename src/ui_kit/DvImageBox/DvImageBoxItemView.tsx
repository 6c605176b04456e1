import { DvCaption } from '../DvItemRow/DvCaption';
import { DvImageBox, maxPictures, type ImageBoxProps } from './DvImageBox';
import style from './DvImageBoxItemView.module.css';

interface Props extends ImageBoxProps {
  title: string;
  required?: boolean;
  /** Leaves out how many pictures there are, and how many there may be. */
  hideCount?: boolean;
  class?: string;
}

/** The form row for pictures. `BoxUploadUtil.ossUpload` brings them to the store when the form is sent. */
export const DvImageBoxItemView = ({ title, required, hideCount, class: own = '', ...box }: Props) => {
  const { value, maxCount = maxPictures, readOnly } = box;
  return (
    <section class={`${style.row} ${own}`} aria-label={title}>
      <div class={style.head}>
        <DvCaption wide title={title} required={required && !readOnly} />
        {!hideCount && maxCount > 0 && <span class={style.count}>{`${value.length}/${maxCount}`}</span>}
      </div>
      {(value.length > 0 || !readOnly) && <DvImageBox {...box} />}
    </section>
  );
};
