import type { ComponentChild } from 'preact';
import { closeLayer, Layer, openLayer } from '../pages/layers';
import style from './overlay.module.css';

export interface OverlayOptions {
  /** Whether a tap beside it and the back key close it; true unless said otherwise. */
  dismissible?: boolean;
  /** The name that a reader announces. */
  label?: string;
  role?: 'dialog' | 'menu';
}

const focus = (element: HTMLElement | null) => element?.focus();

class Overlay<T> extends Layer {
  result?: T;
  private readonly opener = document.activeElement;

  constructor(
    private readonly view: (close: (result?: T) => void) => ComponentChild,
    private readonly options: OverlayOptions,
    private readonly done: (result?: T) => void,
  ) {
    super();
  }

  close = (result?: T) => {
    this.result = result;
    closeLayer(this);
  };

  draw() {
    const { dismissible = true, role = 'dialog', label } = this.options;
    return (
      <div
        class={style.barrier}
        onClick={({ target, currentTarget }) => target === currentTarget && dismissible && this.close()}
        onKeyDown={({ key }) => key === 'Escape' && dismissible && this.close()}
      >
        <div role={role} aria-modal="true" aria-label={label} tabIndex={-1} ref={focus}>
          {this.view(this.close)}
        </div>
      </div>
    );
  }

  override onBack = () => this.options.dismissible ?? true;
  override onClose() {
    this.done(this.result);
    // Keys and readers go on where they were. A text field would bring the phone's keyboard back.
    const { opener } = this;
    if (opener instanceof HTMLButtonElement) setTimeout(() => opener.focus({ preventScroll: true }));
  }
}

/** Shows a dialog, a sheet or a menu above everything else; the promise holds what it was closed with, or nothing when it was left. */
export const showOverlay = <T,>(view: (close: (result?: T) => void) => ComponentChild, options: OverlayOptions = {}) =>
  new Promise<T | undefined>((done) => openLayer(new Overlay<T>(view, options, done)));
