import man from 'assets/images/common/man.svg';
import { DvImage } from '@/core_kit/DvImage';
import style from './Avatar.module.css';

interface Props {
  name: string | null;
  /** The key of a picture in the object store. */
  picUrl?: string | null;
}

/** The face of a person: his picture, or the first character of his name. */
export const Avatar = ({ name, picUrl }: Props) =>
  picUrl ? (
    <DvImage imgKey={picUrl} placeholder={man} class={style.avatar} />
  ) : (
    <span aria-hidden class={style.avatar}>
      {Array.from(name ?? '')[0]}
    </span>
  );
