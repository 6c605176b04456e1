/*
 * Demo states of the picture swiper: three pictures with the main tag allowed, and an empty list
 * that leaves just the placeholder icon.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import mould from 'assets/images/home/mould.svg';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvRollSwipe } from './DvRollSwipe';

const pictures = [mould, machine, mould].map((imgKey): ImageUrl => ({ type: 'assets', imgKey }));

export default {
  several: () => <DvRollSwipe pictures={pictures} noPicture={mould} showMainTag />,
  none: () => <DvRollSwipe pictures={[]} noPicture={mould} />,
};
