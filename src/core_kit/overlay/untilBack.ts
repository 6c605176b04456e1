import { closeLayer, Layer, openLayer } from '../pages/layers';
import { Loading } from './Loading';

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
export async function untilBack<T>(answers: Promise<T>, release = Loading.hold()): Promise<T | undefined> {
  const wait = new Wait();
  const timer = setTimeout(() => openLayer(wait), 300);
  try {
    return await Promise.race([answers, wait.end]);
  } finally {
    clearTimeout(timer);
    release();
    closeLayer(wait);
  }
}
