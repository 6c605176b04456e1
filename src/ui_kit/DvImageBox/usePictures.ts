import { useRef } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvFilePicker } from '../DvFilePicker';

/** Changes the pictures of a form. A photo may take its time: it joins those that are there by then. `maxCount` is 0 for any number. */
export function usePictures(value: ImageUrl[], onChange: ((pictures: ImageUrl[]) => void) | undefined, maxCount: number) {
  const now = useRef(value);
  now.current = value;
  const change = (pictures: ImageUrl[]) => {
    now.current = pictures;
    onChange?.(pictures);
  };
  return {
    isFull: maxCount > 0 && value.length >= maxCount,
    /** Holds how many there are now, or nothing when the user has changed his mind. */
    async add() {
      const left = maxCount ? maxCount - now.current.length : 99;
      const chosen = await DvFilePicker.choosePhoto(left);
      if (!chosen.length) return undefined;
      change([...now.current, ...chosen].slice(0, maxCount || undefined));
      return now.current.length;
    },
    remove: (picture: ImageUrl) => change(now.current.filter((other) => other !== picture)),
    /** Makes it the first one. */
    setMain: (picture: ImageUrl) => change([picture, ...now.current.filter((other) => other !== picture)]),
  };
}
