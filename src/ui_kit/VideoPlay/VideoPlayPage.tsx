/*
 * Shows one video under a head bar, or a message in its place once the video element has reported
 * an error. The controller holds that one bit of state for the page function below.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import { DvHeadBar } from '../DvHeadBar/DvHeadBar';
import { DvScaffold } from '../DvScaffold/DvScaffold';
import style from './VideoPlayPage.module.css';

class VideoPlayController extends DvPageController<{ title: string; url: string }> {
  hasFailed = false;

  /**
   * The flag is set before `update()`, so that the page drawn next leaves the player out. Nothing
   * in this class sets it back.
   */
  fail() {
    this.hasFailed = true;
    this.update();
  }
}

/** Plays a video from the network, again and again. */
export const VideoPlayPage = page(VideoPlayController, ({ controller }) => {
  // The general title stands in only when none was passed; an empty one stays empty.
  const { video_playback, file_load_failed } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={controller.getArg('title') ?? video_playback} />}>
      {controller.hasFailed ? (
        <DvEmptyView text={file_load_failed} />
      ) : (
        // oxlint-disable-next-line media-has-caption -- nobody has written captions for these videos
        <video
          class={style.video}
          src={controller.getArg('url')}
          autoPlay
          controls
          loop
          playsInline
          onError={() => controller.fail()}
        />
      )}
    </DvScaffold>
  );
});
