import machine from 'assets/images/mac/pic_shebei_yuanjiao_44.png';
import mould from 'assets/images/mold/pic_moju_88.png';
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvRollSwipe } from './DvRollSwipe';

const pictures = [mould, machine, mould].map((imgKey): ImageUrl => ({ type: 'assets', imgKey }));

export default {
  several: () => <DvRollSwipe pictures={pictures} noPicture={mould} showMainTag />,
  none: () => <DvRollSwipe pictures={[]} noPicture={mould} />,
};
