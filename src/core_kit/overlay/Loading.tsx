import { Component } from 'preact';
import { openLayers, type Layer } from '../pages/layers';
import style from './Loading.module.css';

interface Holder {
  text: string;
  /** Whose work it is: over a page that has opened since, the mask does not show. */
  page?: Layer;
}

const holders = new Set<Holder>();
let mask: Component | undefined;
const topPage = () => openLayers().findLast(({ isPage }) => isPage);

/** The app-wide mask that blocks touches while something runs. It shows for as long as anyone holds it. */
export const Loading = {
  /** What the mask says unless the holder says otherwise. */
  text: '',
  /** Shows the mask after `delay` milliseconds, unless it has been released by then. Returns how to release it. */
  hold(delay = 300, text?: string): () => void {
    const holder: Holder = { text: text ?? Loading.text };
    queueMicrotask(() => {
      holder.page = topPage(); // a page that asks while it opens lies on top only then
      mask?.forceUpdate();
    });
    const show = () => {
      holders.add(holder);
      mask?.forceUpdate();
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    if (delay > 0) timer = setTimeout(show, delay);
    else show();
    return () => {
      clearTimeout(timer);
      holders.delete(holder);
      mask?.forceUpdate(); // also for the others: a page that was opened meanwhile hides their masks
    };
  },
};

export class LoadingMask extends Component {
  override componentWillMount() {
    mask = this;
  }

  override render() {
    const shown = [...holders].findLast(({ page }) => page === topPage());
    return (
      shown && (
        <div class={style.mask}>
          <div class={style.box} role="status">
            <i class={style.spinner} />
            {shown.text}
          </div>
        </div>
      )
    );
  }
}
