import { createRef, type ComponentChild } from 'preact';
import { closeLayer, Layer, openLayer } from '../pages/layers';
import style from './overlay.module.css';

export interface OverlayOptions<T = any> {
  /** Takes what it would close with. It stays as it is, with all that was typed, until this holds true. */
  accept?: (result: T) => Promise<boolean>;
  /** Whether a tap beside it and the back key close it; true unless said otherwise. */
  dismissible?: boolean;
  /** Whether the back key closes it now, where that is not the same. */
  onBack?: () => boolean;
  /** The name that a reader announces. */
  label?: string;
  role?: 'dialog' | 'menu';
  /** It drops down from this bar, and leaves what lies above: a tap there does what it always does, and closes it. */
  under?: HTMLElement;
}

const focus = (element: HTMLElement | null) => element?.focus();
/** The keyboard is open for a text that has been begun. */
const isTyping = () => Boolean((document.activeElement as HTMLInputElement | null)?.value);

class Overlay<T> extends Layer {
  result?: T;
  private isAccepting = false;
  /** When the tap began: it then puts away the keyboard, and not what was typed. */
  private wasTyping = false;
  private readonly opener = document.activeElement;
  private readonly barrier = createRef<HTMLDivElement>();

  constructor(
    private readonly view: (close: (result?: T) => void) => ComponentChild,
    private readonly options: OverlayOptions<T>,
    private readonly done: (result?: T) => void,
  ) {
    super();
    if (options.under) document.addEventListener('click', this.makeWay, true);
  }

  override get leavesRest() {
    return Boolean(this.options.under);
  }

  /** The bar itself decides what a tap on it means. */
  private readonly makeWay = ({ target }: MouseEvent) => {
    const isElsewhere = [this.barrier.current, this.options.under].every((part) => !part?.contains(target as Node));
    if (isElsewhere) this.close();
  };

  close = (result?: T) => {
    const { accept } = this.options;
    if (this.isAccepting) return;
    if (accept && result !== undefined) void this.offer(result, accept);
    else this.end(result);
  };
  private async offer(result: T, accept: (result: T) => Promise<boolean>) {
    this.isAccepting = true;
    const isAccepted = await accept(result).finally(() => (this.isAccepting = false));
    if (isAccepted) this.end(result);
  }
  private end(result?: T) {
    this.result = result;
    closeLayer(this);
  }

  draw() {
    const { dismissible = true, role = 'dialog', label, under } = this.options;
    return (
      <div
        ref={this.barrier}
        class={style.barrier}
        style={{ top: under && `${under.getBoundingClientRect().bottom}px` }}
        onPointerDown={() => (this.wasTyping = isTyping())}
        onClick={({ target, currentTarget }) => target === currentTarget && dismissible && !this.wasTyping && this.close()}
        onKeyDown={({ key }) => key === 'Escape' && dismissible && this.close()}
      >
        <div role={role} aria-modal={!under} aria-label={label} tabIndex={-1} ref={focus}>
          {this.view(this.close)}
        </div>
      </div>
    );
  }

  override onBack = () => !this.isAccepting && (this.options.onBack?.() ?? this.options.dismissible ?? true);
  override onClose() {
    document.removeEventListener('click', this.makeWay, true);
    this.done(this.result);
    // Keys and readers go on where they were. A text field would bring the phone's keyboard back.
    const { opener } = this;
    if (opener instanceof HTMLButtonElement) setTimeout(() => opener.focus({ preventScroll: true }));
  }
}

/** Shows a dialog, a sheet or a menu above everything else; the promise holds what it was closed with, or nothing when it was left. */
export const showOverlay = <T,>(view: (close: (result?: T) => void) => ComponentChild, options: OverlayOptions<T> = {}) =>
  new Promise<T | undefined>((done) => openLayer(new Overlay<T>(view, options, done)));
