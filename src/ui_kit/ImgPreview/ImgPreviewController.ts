/*
 * Holds the pictures to preview and the position of the current one, counted from 0, and updates
 * the page only when that position changes.
 */
import type { ImageUrl } from '@/core_kit/DvImage';
import { DvPageController } from '@/core_kit/pages/DvPageController';

export class ImgPreviewController extends DvPageController<ImageUrl[]> {
  readonly pictures = (this.route.args as ImageUrl[] | null) ?? [];
  position = Number(this.getParams('position') ?? 0);

  show(position: number) {
    if (position === this.position) return;
    this.position = position;
    this.update();
  }
}
