import related from 'assets/images/common/ic_guanlian.png';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import style from './ChoiceFace.module.css';

interface Props {
  /** Object keys; a tap on the first picture shows them all. */
  pictures?: (string | null)[];
  /** Shown in place of a picture; without it, the row has none. */
  noPicture?: string;
  name: string | null;
  /** Under the name. */
  text?: ComponentChildren;
  /** The colour of a dot before the name; an empty one keeps its place. */
  dot?: string;
  /** It goes with the thing that is chosen for. */
  isRelated?: boolean | null;
  /** It is what the caller holds now. */
  isCurrent?: boolean;
  /** At the right end. */
  children?: ComponentChildren;
}

/** The picture that stands for a thing, and then its others, whose keys are joined by commas. */
export const picturesOf = (first: string | null, all: string | null) => [...new Set([first, ...(all ?? '').split(',')])];

/** What most things look like in a list to choose from. */
export function ChoiceFace({ pictures = [], noPicture, name, text, dot, isRelated, isCurrent, children }: Props) {
  const keys = pictures.filter((key) => key !== null && key !== '') as string[];
  const preview = () => void FilePreviewUtil.previewImg(keys.map((imgKey) => ({ type: 'oss', imgKey })));
  return (
    <>
      {noPicture && (
        <DvImage
          imgKey={keys[0]}
          placeholder={noPicture}
          alt="" // the row is a button, and goes by its texts
          class={style.picture}
          onTap={keys.length ? preview : undefined}
        />
      )}
      <span class={`${style.texts} ${isCurrent ? style.current : ''}`}>
        <span class={style.name}>
          {dot !== undefined && <i class={style.dot} style={{ background: dot }} />}
          {name}
        </span>
        {text && <span class={`${style.text} ${dot === undefined ? '' : style.dotted}`}>{text}</span>}
      </span>
      {children}
      {isRelated && <DvIcon of={related} class={style.related} />}
    </>
  );
}
