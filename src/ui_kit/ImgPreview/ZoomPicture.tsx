/*
 * Shows one picture in a frame that can enlarge it, and plans another try when it fails. `load`
 * finds the address and puts it into the state; the image element then reports to `show` or to
 * `fail`, and `fail` has FurtherTries call `load` again. The stage decides whether the spinner,
 * the picture or the broken one is drawn.
 */
import brokenPicture from 'assets/images/common/brokenPhoto.svg';
import { Component } from 'preact';
import type { ImageUrl } from '@/core_kit/DvImage';
import { FurtherTries } from '@/core_kit/FurtherTries';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { toUrl } from '@/core_kit/toUrl';
import { S } from '@/resources/S';
import { DvSpinner } from '../DvSpinner/DvSpinner';
import { ZoomFrame } from '../ZoomFrame/ZoomFrame';
import style from './ZoomPicture.module.css';

interface Props {
  picture: ImageUrl;
  isCurrent: boolean;
  onTap: () => void;
}

interface State {
  url?: string;
  stage: 'loading' | 'shown' | 'failed';
}

/** In its full size, so that small print can be read. */
async function findUrl({ type, imgKey }: ImageUrl) {
  if (type === 'assets') return imgKey;
  // A key that is already a full web address needs no lookup in the store, even if its type is
  // oss.
  if (type !== 'oss' || /^https?:/.test(imgKey)) return toUrl(imgKey);
  // The cache is asked first; only when it has nothing is the picture downloaded.
  const file = (await OssNativeUtil.getOssCacheFile(imgKey)) ?? (await OssNativeUtil.ossDownloadImage(imgKey, 'none', imgKey));
  return file && toUrl(file.filePath);
}

/** A picture as large as its place allows, which can be enlarged. */
export class ZoomPicture extends Component<Props, State> {
  override state: State = { stage: 'loading' };

  private readonly tries = new FurtherTries();

  override componentDidMount() {
    void this.load();
  }
  override componentWillUnmount() {
    // Ends the tries along with the component, which has no more use for a picture.
    this.tries.end();
  }

  private readonly load = async () => {
    const { picture } = this.props;
    // A picture without a key fails like one whose file is not found.
    const url = picture.imgKey && (await findUrl(picture));
    // Going back to loading takes the failure away and puts in a new image element, so even the
    // same address is requested again.
    if (url) this.setState({ url, stage: 'loading' });
    else this.fail();
  };

  private readonly fail = () => {
    this.setState({ stage: 'failed' });
    this.tries.plan(() => void this.load());
  };

  private readonly show = ({ currentTarget: image }: { currentTarget: HTMLImageElement }) => {
    // The size is known only once the image has loaded. The stylesheet gets it as a variable: 400
    // by 200 makes 2.
    image.style.setProperty('--ratio', String(image.naturalWidth / image.naturalHeight));
    this.setState({ stage: 'shown' });
  };

  override render({ isCurrent, onTap }: Props, { url, stage }: State) {
    return (
      <ZoomFrame isReset={!isCurrent} onTap={onTap}>
        {stage === 'failed' ? (
          <figure class={style.failure}>
            <img src={brokenPicture} alt="" />
            <figcaption>{S.loaded.load_failed}</figcaption>
          </figure>
        ) : (
          url && <img class={style[stage]} src={url} alt="" onLoad={this.show} onError={this.fail} />
        )}
        {stage === 'loading' && <DvSpinner />}
      </ZoomFrame>
    );
  }
}
