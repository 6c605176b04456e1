import type { ImageUrl } from './DvImage';
import { Navigator } from './pages/Navigator';

/** Shows files in full. */
export const FilePreviewUtil = {
  /** Begins with the picture at `position`; the others are a swipe away. */
  previewImg: (pictures: ImageUrl[], position = 0) =>
    Navigator.push('/ImgPreview', pictures, { params: { position: String(position) } }),
  previewSingleImg: (picture: ImageUrl) => FilePreviewUtil.previewImg([picture]),
};
