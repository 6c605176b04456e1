import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '../DvHeadBar/DvHeadBar';
import { DvPageIndicator } from '../DvPageIndicator/DvPageIndicator';
import { DvScaffold } from '../DvScaffold/DvScaffold';
import { Gallery } from './Gallery';
import { ImgPreviewController } from './ImgPreviewController';
import style from './ImgPreviewPage.module.css';

/** Shows pictures in full, one at a time. */
export const ImgPreviewPage = page(ImgPreviewController, ({ controller }) => {
  const { pictures, position } = controller.state;
  return (
    <div class={style.page}>
      <DvScaffold head={<DvHeadBar title={`${position + 1}/${pictures.length}`} />}>
        <Gallery
          pictures={pictures}
          position={position}
          onChange={(index) => controller.show(index)}
          onTap={() => controller.route.close()}
        />
      </DvScaffold>
      <div class={style.dots}>
        <DvPageIndicator currentIndex={position} count={pictures.length} />
      </div>
    </div>
  );
});
