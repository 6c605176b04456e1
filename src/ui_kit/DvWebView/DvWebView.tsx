import { Component } from 'preact';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import style from './DvWebView.module.css';

interface Props {
  title: string | undefined;
  url: string | null | undefined;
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

/** A frame says nothing of a document that was refused, as http is from https: what has not come whole by then counts as failed. */
const patience = 20_000;

class Frame extends Component<Props & { url: string }, { isLoading: boolean }> {
  override state = { isLoading: true };
  private readonly timer = setTimeout(() => {
    DvToast.showError(S.loaded.load_failed);
    this.stopWaiting(); // it stays: where a single picture hangs, the user may be reading the rest
  }, patience);
  private readonly stopWaiting = () => {
    clearTimeout(this.timer);
    this.setState({ isLoading: false });
  };
  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  override render({ title, url, keepsData }: Props & { url: string }, { isLoading }: { isLoading: boolean }) {
    const sandbox = keepsData && isForeign(url) ? 'allow-scripts allow-same-origin allow-forms' : 'allow-scripts';
    return (
      <>
        {isLoading && <i class={style.progress} role="progressbar" aria-label={S.loaded.loading_ing} />}
        <iframe class={style.document} title={title} src={url} sandbox={sandbox} onLoad={this.stopWaiting} />
      </>
    );
  }
}

/**
 * A document on the web. It runs its scripts, but gets at nothing of the app. Each link that is followed in it is a step of the browser's
 * history, so the back key leads back through what was read.
 */
export function DvWebView(props: Props) {
  const address = webAddress(props.url);
  return address ? <Frame {...props} url={address} /> : <DvEmptyView />;
}
