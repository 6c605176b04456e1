/*
 * Samples of the small preview picture, with and without a key.
 */
import machine from 'assets/images/common/injectionMachinePhoto.svg';
import { DvImagePreviewPic } from './DvImagePreviewPic';

export default {
  'one of two': () => (
    <DvImagePreviewPic imgKey="drawn/mould/10.png" pictures="drawn/mould/10.svg,drawn/mould/90.png" noPicture={machine} />
  ),
  // Without a key or a list there is nothing to preview, so it takes no tap.
  none: () => <DvImagePreviewPic imgKey={null} noPicture={machine} />,
};
