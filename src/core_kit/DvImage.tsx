import kitPicture from 'assets/images/common/pic_jinshu_yuanjiao_44.png';
import { Component, createRef } from 'preact';
import { DvInkWell } from './DvInkWell';
import { OssNativeUtil } from './host/OssNativeUtil';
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
}

interface Look {
  imgKey: string | null | undefined;
  type?: ImageType;
  /** Sizes are in design pixels; a class may give them as well. */
  width?: number;
  height?: number;
  radius?: number;
  fit?: 'contain' | 'cover' | 'fill' | 'none';
  /** Shown while the picture loads, and for want of an `errorPicture` also when there is none. */
  placeholder?: string;
  errorPicture?: string;
  alt?: string;
  class?: string;
}
/** A picture to tap is a button, which needs a name. */
type Props = Look & ({ onTap?: undefined } | { onTap: (() => void) | undefined; alt: string });

const scaled = (size?: number) => size && `${size / 100}rem`;
/** The host names its files by path, or gives an address that the page can show. */
export const toUrl = (path: string) =>
  /^[\w-]+:/.test(path) ? path : `file://${path.split('/').map(encodeURIComponent).join('/')}`;
let lastTag = 0;

/** Shows one picture as long as it lives. */
class Picture extends Component<Props, { url?: string }> {
  private readonly image = createRef<HTMLImageElement>();
  private closed = false;
  private download?: string;

  override componentDidMount() {
    const { imgKey, type } = this.props;
    if (imgKey && type !== 'assets') whenIdle(() => void this.load(imgKey)); // the texts around it come first
  }

  private async load(imgKey: string) {
    const { type = 'oss' } = this.props;
    const image = this.image.current;
    if (!image) return; // it has gone
    // A browser shows the placeholder until the picture has come, provided that it has the placeholder by then.
    await image.decode().catch(() => {});
    const path = type === 'oss' && !/^https?:/.test(imgKey) ? await this.fetch(imgKey, image) : imgKey;
    if (path) this.setState({ url: toUrl(path) });
    else this.fail();
  }

  override componentWillUnmount() {
    this.closed = true;
    if (this.download) void OssNativeUtil.ossCancelDownload(this.download);
  }

  private readonly fail = () => this.setState({ url: this.props.errorPicture });

  private async fetch(ossKey: string, { offsetWidth, offsetHeight }: HTMLElement) {
    const size = { width: Math.round(offsetWidth * devicePixelRatio), height: Math.round(offsetHeight * devicePixelRatio) };
    let file = await OssNativeUtil.getOssCacheFile(ossKey, size);
    if (!file && !this.closed) {
      this.download = `DvImage${++lastTag}`;
      file = await OssNativeUtil.ossDownloadImage(ossKey, this.props.fit ?? 'cover', this.download, size);
      this.download = undefined;
    }
    return file?.filePath;
  }

  override render(props: Props, { url }: { url?: string }) {
    const { imgKey, type, placeholder = kitPicture, errorPicture = placeholder, alt = '', class: own = '', onTap } = props;
    const src = !imgKey ? errorPicture : type === 'assets' ? imgKey : (url ?? placeholder);
    const frame = {
      class: `${style.image} ${own}`,
      style: {
        width: scaled(props.width),
        height: scaled(props.height),
        borderRadius: scaled(props.radius),
        objectFit: props.fit,
      },
    };
    const picture = (
      <img
        {...(onTap ? { class: style.whole } : frame)}
        ref={this.image}
        src={src}
        alt={alt}
        loading="lazy"
        decoding="async"
        onError={this.fail}
      />
    );
    if (!onTap) return picture;
    const tap = (event: Event) => {
      event.stopPropagation(); // the card around it has a tap of its own
      onTap();
    };
    // Without a name of its own it is for the eyes only: what lies around it says what it shows.
    const forEyes = alt ? {} : { 'aria-hidden': true, tabIndex: -1 };
    return (
      <DvInkWell {...frame} {...forEyes} onTap={tap}>
        {picture}
      </DvInkWell>
    );
  }
}

/** A picture. Drawing it again with the same key costs nothing. */
export const DvImage = (props: Props) => <Picture key={props.imgKey} {...props} />;
