import { useRef } from 'preact/hooks';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvFilePicker } from '../DvFilePicker';

/** Changes the pictures of a form. A photo may take its time: it joins those that are there by then. `maxCount` is 0 for any number. */
export function usePictures(value: ImageUrl[], onChange: ((pictures: ImageUrl[]) => void) | undefined, maxCount: number) {
  const now = useRef(value);
  now.current = value;
  const leftOf = (pictures: ImageUrl[]) => (maxCount ? maxCount - pictures.length : 99);
  const change = (pictures: ImageUrl[]) => {
    now.current = pictures;
    onChange?.(pictures);
  };
  const without = (picture: ImageUrl) => now.current.filter((other) => other !== picture);
  return {
    isFull: leftOf(value) <= 0,
    /** Holds how many there are now, or nothing when the user has changed his mind. */
    add: async () => {
      const chosen = await DvFilePicker.choosePhoto(leftOf(now.current));
      if (!chosen.length) return undefined;
      change([...now.current, ...chosen.slice(0, leftOf(now.current))]);
      return now.current.length;
    },
    remove: (picture: ImageUrl) => change(without(picture)),
    /** Makes it the first one. */
    setMain: (picture: ImageUrl) => change([picture, ...without(picture)]),
  };
}
