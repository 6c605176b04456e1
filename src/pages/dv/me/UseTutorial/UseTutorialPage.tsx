/*
 * Shows a single card with a title, a text and a play sign; a tap anywhere on it calls videoPlay
 * with the text of the installation guide. The page loads nothing and keeps no state.
 */
import background from 'assets/images/common/hardwareGround.svg';
import play from 'assets/images/common/play.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { videoPlay } from '@/router/ServiceRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './UseTutorialPage.module.css';

/**
 * Adds nothing to DvPageController; it only gives the page a controller class of its own.
 */
class UseTutorialController extends DvPageController {}

/** Videos that show how to use the hardware. */
export const UseTutorialPage = page(UseTutorialController, () => {
  // Read at each drawing and not when the module loads, so the card uses the texts S.loaded holds
  // at that moment.
  const { use_guide_text, hardware_guide_text, hardware_guide_info_text, ggc_device_install_guide_text } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={use_guide_text} />}>
      <DvInkWell guarded class={style.card} onTap={() => videoPlay(ggc_device_install_guide_text)}>
        <img class={style.background} src={background} alt="" />
        <h2 class={style.title}>{hardware_guide_text}</h2>
        <p class={style.text}>{hardware_guide_info_text}</p>
        <DvIcon src={play} class={style.play} />
      </DvInkWell>
    </DvScaffold>
  );
});
