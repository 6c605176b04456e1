import remove from 'assets/images/common/deletePicture.svg';
import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { DvFilePicker } from '../DvFilePicker';
import style from './DvHeadImageView.module.css';

interface Props {
  /** Asks for a picture, below the place where it will be. */
  title: string;
  value: ImageUrl | null;
  onChange: (picture: ImageUrl | null) => void;
  noPicture: string;
  /** A round picture of somebody, which stays small and can only be replaced. */
  isPerson?: boolean;
  readOnly?: boolean;
}

/** The one picture of a machine or a person, at the top of its form. */
export function DvHeadImageView({ title, value, onChange, noPicture, isPerson, readOnly }: Props) {
  const choose = async () => {
    const [picture] = await DvFilePicker.choosePhoto(1);
    if (picture) onChange(picture);
  };
  const tap = () => (readOnly ? value && FilePreviewUtil.previewSingleImg(value) : choose());
  const isWhole = value && !isPerson;
  return (
    <div class={`${style.frame} ${isPerson ? style.person : ''}`}>
      <DvInkWell
        guarded
        class={isWhole ? style.whole : style.button}
        aria-label={title}
        disabled={readOnly && !value}
        onTap={() => void tap()}
      >
        <DvImage
          key={value?.imgKey}
          type={value?.type}
          imgKey={value?.imgKey}
          placeholder={noPicture}
          class={isWhole ? style.picture : style.icon}
        />
        {!isWhole && !readOnly && title}
      </DvInkWell>
      {isWhole && !readOnly && (
        <DvInkWell class={style.remove} aria-label="×" onTap={() => onChange(null)}>
          <img src={remove} alt="" />
        </DvInkWell>
      )}
    </div>
  );
}
