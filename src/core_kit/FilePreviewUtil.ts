import type { ImageUrl } from './DvImage';
import { Navigator } from './pages/Navigator';

const isImage = (fileName: string) => /\.(png|jpe?g|gif|webp)$/i.test(fileName);

/** Shows files in full. */
export const FilePreviewUtil = {
  /** Begins with the picture at `position`; the others are a swipe away. */
  previewImg: (pictures: ImageUrl[], position = 0) =>
    Navigator.push('/ImgPreview', pictures, { params: { position: String(position) } }),
  previewSingleImg: (picture: ImageUrl) => FilePreviewUtil.previewImg([picture]),

  /** `url` is an address, or the path of a file on the phone. */
  previewFile: (fileName: string, url: string) =>
    isImage(fileName)
      ? FilePreviewUtil.previewSingleImg({ type: url.startsWith('http') ? 'http' : 'file', imgKey: url })
      : Navigator.push('/FilePreview', { fileName, url }),
};
