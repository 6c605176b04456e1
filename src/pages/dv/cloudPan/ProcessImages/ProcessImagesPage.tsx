/*
 * Shows stored pictures as small square tiles, and a tap on one opens it in the preview. The
 * controller makes the list out of the `image` argument, and the page only draws it: nothing is
 * requested here, and a list without entries gives the empty view.
 */
import { DvImage } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './ProcessImagesPage.module.css';

/** The pictures that were kept with the parameters of a machine. */
class ProcessImagesController extends DvPageController<{ image: string | null }> {
  /**
   * Worked out once, when the controller is made; a later change of the argument would not reach
   * the tiles.
   */
  readonly pictures = BoxUploadUtil.stored(this.getArg('image'));
}

/**
 * `place` counts from 0, so the alternative text adds 1: the first tile is number 1, the third
 * number 3.
 */
export const ProcessImagesPage = page(ProcessImagesController, ({ controller: { pictures } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.work_art_img_label} />}>
    {pictures.length ? (
      <div class={style.pictures}>
        {pictures.map((picture, place) => (
          <DvImage
            key={picture.imgKey}
            imgKey={picture.imgKey}
            alt={`${S.loaded.picture} ${place + 1}`}
            width={148}
            height={148}
            radius={4}
            onTap={() => void FilePreviewUtil.previewSingleImg(picture)}
          />
        ))}
      </div>
    ) : (
      <DvEmptyView />
    )}
  </DvScaffold>
));
