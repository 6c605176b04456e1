import { closeLayer, Layer, openLayer } from '../pages/layers';
import { Loading } from './Loading';

interface WaitOptions {
  /** After how many milliseconds the mask shows, and Back gives up the wait in place of leaving the page. */
  delay?: number;
  /** What the mask says. */
  text?: string;
  /** False where another mask shows, or a page of the phone's. */
  isMasked?: boolean;
}

/** Lies over the page as long as the mask shows, and hides nothing. Back takes it away in place of the page. */
class Wait extends Layer {
  readonly end = new Promise<undefined>((done) => {
    this.onClose = () => done(undefined);
  });
  override get leavesRest() {
    return true;
  }
  draw() {
    return null;
  }
}

/** Waits for answers without which the page can't go on, with a mask once that takes a while. Holds nothing when Back has given it up. */
export async function untilBack<T>(
  answers: Promise<T>,
  { delay = 300, text, isMasked = true }: WaitOptions = {},
): Promise<T | undefined> {
  const wait = new Wait();
  const release = isMasked ? Loading.hold(delay, text) : () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  if (delay) timer = setTimeout(() => openLayer(wait), delay);
  else openLayer(wait);
  try {
    return await Promise.race([answers, wait.end]);
  } finally {
    clearTimeout(timer);
    release();
    closeLayer(wait);
  }
}
