/*
 * Lets the user swipe through the pictures of ImgPreviewController and closes when one is tapped.
 * A swipe goes to the controller, whose update draws the page again; the number in the head, the
 * dots and the choice of pictures to load all follow from its position.
 */
import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '../DvHeadBar/DvHeadBar';
import { DvPageIndicator } from '../DvPageIndicator/DvPageIndicator';
import { DvScaffold } from '../DvScaffold/DvScaffold';
import { DvSwiper } from '../DvSwiper/DvSwiper';
import { ImgPreviewController } from './ImgPreviewController';
import { ZoomPicture } from './ZoomPicture';
import style from './ImgPreviewPage.module.css';

/** Shows pictures in full, one at a time. */
export const ImgPreviewPage = page(ImgPreviewController, ({ controller }) => {
  // `show` below works with the position of this drawing: at 3, places 2, 3 and 4 hold a picture
  // and the others stay empty.
  const { pictures, position } = controller;
  // The neighbours are fetched ahead; large pictures further away would fill the phone's memory.
  const show = (index: number) =>
    Math.abs(index - position) < 2 && (
      <ZoomPicture picture={pictures[index]!} isCurrent={index === position} onTap={() => controller.route.close()} />
    );
  // The head counts from 1, so position 0 of 5 pictures reads 1/5.
  return (
    <div class={style.page}>
      <DvScaffold head={<DvHeadBar title={`${position + 1}/${pictures.length}`} />}>
        <DvSwiper
          takesKeys
          count={pictures.length}
          value={position}
          onChange={(index) => controller.show(index)}
          renderPlace={show}
        />
      </DvScaffold>
      <div class={style.dots}>
        <DvPageIndicator currentIndex={position} count={pictures.length} />
      </div>
    </div>
  );
});
