import type { ImageUrl } from '@/core_kit/DvImage';
import { DvPageController } from '@/core_kit/pages/DvPageController';

class ImgPreviewState {
  constructor(
    readonly pictures: ImageUrl[],
    public position: number,
  ) {}
}

export class ImgPreviewController extends DvPageController<ImageUrl[]> {
  readonly state = new ImgPreviewState((this.route.args as ImageUrl[] | null) ?? [], Number(this.getParams('position') ?? 0));

  show(position: number) {
    if (position === this.state.position) return;
    this.state.position = position;
    this.update();
  }
}
