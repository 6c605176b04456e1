import { Component } from 'preact';
import { S } from '@/resources/S';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import style from './DvWebView.module.css';

interface Props {
  title: string | undefined;
  url: string | null | undefined;
  /** A document has come: the first one, or one that a link led to. */
  onLoad?: () => void;
  /** Lets a service that the plant has chosen keep cookies and the like, without which some do not start. */
  keepsData?: boolean;
}

/** Any other kind of address could run in the app's own name. */
function webAddress(url: Props['url']) {
  if (!url) return undefined;
  const { protocol, href } = Object.assign(document.createElement('a'), { href: url });
  return /^https?:$/.test(protocol) ? href : undefined;
}

/** A document from the app's own server would get at the app, if it were let keep data. */
const isForeign = (address: string) => new URL(address).origin !== location.origin;

/**
 * A document on the web. It runs its scripts, but gets at nothing of the app. Each link that is followed in it is a step of the browser's
 * history, so the back key leads back through what was read.
 */
export class DvWebView extends Component<Props, { isLoaded: boolean }> {
  override state = { isLoaded: false };
  private readonly onLoad = () => {
    this.setState({ isLoaded: true });
    this.props.onLoad?.();
  };

  override render({ title, url, keepsData }: Props, { isLoaded }: { isLoaded: boolean }) {
    const address = webAddress(url);
    if (!address) return <DvEmptyView />;
    const sandbox = keepsData && isForeign(address) ? 'allow-scripts allow-same-origin allow-forms' : 'allow-scripts';
    return (
      <>
        {!isLoaded && <i class={style.progress} role="progressbar" aria-label={S.loaded.loading_ing} />}
        <iframe class={style.document} title={title} src={address} sandbox={sandbox} onLoad={this.onLoad} />
      </>
    );
  }
}
