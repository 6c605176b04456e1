/*
 * Shows the guide pictures side by side in a strip with a dot for each, and a button that leads to
 * the main page. Scrolling reports the nearest picture to the controller, whose index decides
 * which dot is marked.
 */
import one from 'assets/images/home/guide1.svg';
import two from 'assets/images/home/guide2.svg';
import three from 'assets/images/home/guide3.svg';
import four from 'assets/images/home/guide4.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { goMainPage } from '@/router/HomeRoute';
import style from './UserGuidePage.module.css';

/**
 * The order here is the order of the pictures and of the dots. Each picture is also its own key,
 * so none may appear twice.
 */
const pictures = [one, two, three, four];

class UserGuideController extends DvPageController {
  currentIndex = 0;

  /**
   * Scrolling fires many events for one swipe, so an unchanged index returns before the redraw.
   * The index is the scroll offset divided by the strip's width, rounded: at a width of 360, an
   * offset of 170 gives 0 and 200 gives 1.
   */
  show(index: number) {
    if (index === this.currentIndex) return;
    this.currentIndex = index;
    this.update();
  }
}

/** Introduces the app in a few pictures, to swipe through. */
export const UserGuidePage = page(UserGuideController, ({ controller }) => (
  <>
    <div
      class={style.strip}
      onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => controller.show(Math.round(scrollLeft / clientWidth))}
    >
      {pictures.map((picture) => (
        <img key={picture} src={picture} alt="" />
      ))}
    </div>
    <div class={style.dots}>
      {pictures.map((picture, index) => (
        <i key={picture} class={index === controller.currentIndex ? style.current : ''} />
      ))}
    </div>
    <DvInkWell class={style.enter} aria-label="Lumetra" onTap={() => goMainPage()} />
  </>
));
