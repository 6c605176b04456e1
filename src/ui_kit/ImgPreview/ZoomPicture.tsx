import brokenPicture from 'assets/images/common/pic_quesheng_1024.png';
import { Component, createRef } from 'preact';
import { toUrl, type ImageUrl } from '@/core_kit/DvImage';
import { OssNativeUtil } from '@/core_kit/host/OssNativeUtil';
import { DvIntl } from '../DvIntl';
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

interface Point {
  x: number;
  y: number;
}

const maxZoom = 8;
const doubleTapZoom = 2.5;
const doubleTapTime = 300;

/** In its full size, so that small print can be read. */
async function findUrl({ type, imgKey }: ImageUrl) {
  if (type === 'assets') return imgKey;
  if (type !== 'oss' || /^https?:/.test(imgKey)) return toUrl(imgKey);
  const file =
    (await OssNativeUtil.getOssCacheFile(imgKey)) ?? (await OssNativeUtil.ossDownloadImage(imgKey, 'contain', 'preview'));
  return file && toUrl(file.filePath);
}

/** A picture as large as its place allows; two fingers or a double tap enlarge it, and then it scrolls. */
export class ZoomPicture extends Component<Props, State> {
  override state: State = { stage: 'loading' };
  private readonly image = createRef<HTMLImageElement>();
  private zoom = 1;
  private grip?: Point & { span: number };
  private firstTap?: ReturnType<typeof setTimeout>;

  override async componentDidMount() {
    const { picture } = this.props;
    const url = picture.imgKey && (await findUrl(picture));
    if (url) this.setState({ url });
    else this.fail();
  }

  override componentDidUpdate() {
    if (!this.props.isCurrent && this.zoom > 1) this.setZoom(1);
  }

  override componentWillUnmount() {
    clearTimeout(this.firstTap);
  }

  private readonly fail = () => this.setState({ stage: 'failed' });

  private readonly show = ({ currentTarget: image }: { currentTarget: HTMLImageElement }) => {
    image.style.setProperty('--ratio', String(image.naturalWidth / image.naturalHeight));
    this.setState({ stage: 'shown' });
  };

  private setZoom(zoom: number) {
    this.zoom = Math.min(Math.max(zoom, 1), maxZoom);
    this.image.current!.style.setProperty('--zoom', String(this.zoom));
  }

  /** What lay at one point of the screen then lies at the other. */
  private zoomAt(zoom: number, from: Point, to = from) {
    const image = this.image.current;
    if (!image) return;
    const before = image.getBoundingClientRect();
    this.setZoom(zoom);
    const after = image.getBoundingClientRect();
    image.parentElement!.scrollBy(
      after.left + ((from.x - before.left) / before.width) * after.width - to.x,
      after.top + ((from.y - before.top) / before.height) * after.height - to.y,
    );
  }

  private readonly pinch = ({ touches: [a, b] }: TouchEvent) => {
    const last = this.grip;
    this.grip = a &&
      b && {
        x: (a.clientX + b.clientX) / 2,
        y: (a.clientY + b.clientY) / 2,
        span: Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY),
      };
    if (last && this.grip) this.zoomAt((this.zoom * this.grip.span) / last.span, last, this.grip);
  };

  private readonly tap = ({ clientX: x, clientY: y }: MouseEvent) => {
    const isSecond = this.firstTap !== undefined;
    clearTimeout(this.firstTap);
    this.firstTap = undefined;
    if (isSecond) this.zoomAt(this.zoom > 1 ? 1 : doubleTapZoom, { x, y });
    else this.firstTap = setTimeout(this.props.onTap, doubleTapTime);
  };

  override render(_: Props, { url, stage }: State) {
    return (
      <div class={style.frame} onClick={this.tap} onTouchStart={this.pinch} onTouchMove={this.pinch} onTouchEnd={this.pinch}>
        {stage === 'loading' && <i class={style.progress} role="progressbar" />}
        {stage === 'failed' ? (
          <figure class={style.failure}>
            <img src={brokenPicture} alt="" />
            <figcaption>{DvIntl.currentResource.load_failed}</figcaption>
          </figure>
        ) : (
          url && <img ref={this.image} class={style[stage]} src={url} alt="" onLoad={this.show} onError={this.fail} />
        )}
      </div>
    );
  }
}
