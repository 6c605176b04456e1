import { Component } from 'preact';
import style from './Loading.module.css';

const holders = new Map<object, string>();
let mask: Component | undefined;

/** The app-wide mask that blocks touches while something runs. It shows for as long as anyone holds it. */
export const Loading = {
  /** What the mask says unless the holder says otherwise. */
  text: '',
  /** Shows the mask after `delay` milliseconds, unless it has been released by then. Returns how to release it. */
  hold(delay = 300, text?: string): () => void {
    const holder = {};
    const show = () => {
      holders.set(holder, text ?? Loading.text);
      mask?.forceUpdate();
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    if (delay > 0) timer = setTimeout(show, delay);
    else show();
    return () => {
      clearTimeout(timer);
      if (holders.delete(holder)) mask?.forceUpdate();
    };
  },
};

export class LoadingMask extends Component {
  override componentWillMount() {
    mask = this;
  }

  override render() {
    if (!holders.size) return null;
    return (
      <div class={style.mask}>
        <div class={style.box} role="status">
          <i class={style.spinner} />
          {[...holders.values()].at(-1)}
        </div>
      </div>
    );
  }
}
