import { Component } from 'preact';
import { S } from '@/resources/S';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import style from './DvWebView.module.css';

interface Props {
  title: string | undefined;
  url: string | null | undefined;
  /** Lets a service that the plant has chosen keep cookies and the like, without which some do not start. */
  keepsData?: boolean;
}

interface State {
  phase: 'loading' | 'late' | 'loaded';
}

/** Any other kind of address could run in the app's own name. */
function webAddress(url: Props['url']) {
  if (!url) return undefined;
  const { protocol, href } = Object.assign(document.createElement('a'), { href: url });
  return /^https?:$/.test(protocol) ? href : undefined;
}

/** A document from the app's own server would get at the app, if it were let keep data. */
const isForeign = (address: string) => new URL(address).origin !== location.origin;

/** What has not come whole by then counts as failed: a frame says nothing of a document that was refused, as http is from https. */
const patience = 20_000;

/**
 * A document on the web. It runs its scripts, but gets at nothing of the app. Each link that is followed in it is a step of the browser's
 * history, so the back key leads back through what was read.
 */
export class DvWebView extends Component<Props, State> {
  override state: State = { phase: 'loading' };
  private readonly timer = setTimeout(() => this.setState({ phase: 'late' }), patience);
  private readonly stopWaiting = () => clearTimeout(this.timer);
  override componentWillUnmount = this.stopWaiting;

  private readonly onLoad = () => {
    this.stopWaiting();
    this.setState({ phase: 'loaded' });
  };

  override render({ title, url, keepsData }: Props, { phase }: State) {
    const address = webAddress(url);
    if (!address) return <DvEmptyView />;
    const sandbox = keepsData && isForeign(address) ? 'allow-scripts allow-same-origin allow-forms' : 'allow-scripts';
    return (
      <>
        {phase === 'loading' && <i class={style.progress} role="progressbar" aria-label={S.loaded.loading_ing} />}
        {/* The document stays: where a single picture hangs, the user may be reading the rest. */}
        {phase === 'late' && (
          <p class={style.late} role="alert">
            {S.loaded.load_failed}
          </p>
        )}
        <iframe class={style.document} title={title} src={address} sandbox={sandbox} onLoad={this.onLoad} />
      </>
    );
  }
}
