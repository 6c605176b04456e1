import kitPicture from 'assets/images/common/noPhoto.svg';
import { Component, createRef, type RefObject } from 'preact';
import { DvInkWell } from './DvInkWell';
import { FurtherTries } from './FurtherTries';
import { OssNativeUtil } from './host/OssNativeUtil';
import { pictureClass } from './pictureClass';
import { toUrl } from './toUrl';
import { whenIdle } from './whenIdle';
import style from './DvImage.module.css';

/** Where a picture comes from, which says what its `imgKey` is: a picture of the app, a path on the phone, a web address or an object key. */
export type ImageType = 'assets' | 'file' | 'http' | 'oss';

export interface ImageUrl {
  type: ImageType;
  imgKey: string;
  /** It lies in the object store already. */
  uploaded?: boolean;
  /** The key that it has in the object store, or will have. */
  ossKey?: string;
  /** What its record calls it, which stays so when it is sent again. */
  fileName?: string | null;
  fileSize?: number | null;
}

interface Look {
  imgKey: string | null | undefined;
  type?: ImageType;
  /** Sizes are in design pixels; a class may give them as well. */
  width?: number;
  height?: number;
  radius?: number;
  fit?: 'contain' | 'cover' | 'fill' | 'none';
  /** Shown while the picture loads, and when there is none. */
  placeholder?: string;
  alt?: string;
  class?: string;
}
/** A picture to tap is a button, which needs a name. */
type Props = Look & ({ onTap?: undefined } | { onTap: (() => void) | undefined; alt: string });

const scaled = (size?: number) => size && `${size / 100}rem`;
let lastTag = 0;

/** Where a picture stands in for another, it takes its place in the same way. */
const sizes = { fill: '100% 100%', none: 'auto', cover: 'cover', contain: 'contain' };

/** Shows one picture as long as it lives. */
class Picture extends Component<Props, { url?: string; failed?: boolean }> {
  private readonly frame = createRef<HTMLElement>();
  private closed = false;
  private download?: string;
  private readonly tries = new FurtherTries();

  override componentDidMount() {
    const { imgKey, type } = this.props;
    if (imgKey && type !== 'assets') whenIdle(() => void this.load(imgKey)); // the texts around it come first
  }

  private async load(imgKey: string) {
    const { type = 'oss' } = this.props;
    const path = type === 'oss' && !/^https?:/.test(imgKey) ? await this.fetch(imgKey) : imgKey;
    if (this.closed) return;
    const image = new Image();
    image.src = path ? await toUrl(path) : '';
    // The placeholder shows until the picture does.
    const isThere = await image.decode().then(
      () => true,
      () => false,
    );
    if (isThere) this.setState({ url: image.src, failed: false });
    else this.fail();
  }

  override componentWillUnmount() {
    this.closed = true;
    this.tries.end();
    if (this.download) void OssNativeUtil.ossCancelDownload(this.download);
  }

  private readonly fail = () => {
    this.setState({ failed: true });
    this.tries.plan(() => void this.load(this.props.imgKey!));
  };

  private async fetch(ossKey: string) {
    if (!this.frame.current) return undefined; // it has gone
    const { offsetWidth, offsetHeight } = this.frame.current;
    const size = { width: Math.round(offsetWidth * devicePixelRatio), height: Math.round(offsetHeight * devicePixelRatio) };
    let file = await OssNativeUtil.getOssCacheFile(ossKey, size);
    if (!file && !this.closed) {
      this.download = `DvImage${++lastTag}`;
      file = await OssNativeUtil.ossDownloadImage(ossKey, this.props.fit ?? 'cover', this.download, size);
      this.download = undefined;
    }
    return file?.filePath;
  }

  override render(props: Props, { url, failed }: { url?: string; failed?: boolean }) {
    const { imgKey, type, placeholder = kitPicture, fit = 'cover', alt = '', class: own = '', onTap } = props;
    const src = failed ? undefined : type === 'assets' ? imgKey : url;
    const frame = {
      class: `${style.image} ${own}`,
      style: {
        width: scaled(props.width),
        height: scaled(props.height),
        borderRadius: scaled(props.radius),
      },
    };
    const whole = onTap ? { class: style.whole, style: {} } : frame;
    const picture = src ? (
      <img
        class={whole.class}
        style={{ ...whole.style, objectFit: props.fit }}
        ref={this.frame as RefObject<HTMLImageElement>}
        src={src}
        alt={alt}
        decoding="async"
        onError={this.fail}
      />
    ) : (
      <i
        role={alt ? 'img' : undefined}
        aria-label={alt || undefined}
        class={`${whole.class} ${pictureClass(placeholder)}`}
        style={{ ...whole.style, backgroundSize: sizes[fit] }}
        ref={this.frame}
      />
    );
    if (!onTap) return picture;
    const tap = (event: Event) => {
      event.stopPropagation(); // the card around it has a tap of its own
      onTap();
    };
    return (
      <DvInkWell {...frame} aria-label={alt} onTap={tap}>
        {picture}
      </DvInkWell>
    );
  }
}

/** A picture. Drawing it again with the same key costs nothing. */
export const DvImage = (props: Props) => <Picture key={props.imgKey} {...props} />;
