import type { ImageUrl } from '@/core_kit/DvImage';
import { Navigator } from '@/core_kit/pages/Navigator';

/** Shows pictures in full, beginning with the one at `position`. */
export const imagePreview = (pictures: ImageUrl[], position = 0) =>
  Navigator.push('/ImgPreview', pictures, { params: { position: String(position) } });
