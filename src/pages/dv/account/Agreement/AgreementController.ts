import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';

export class AgreementController extends DvPageController<{ title: string; url: string }> {
  readonly title = this.getArg('title');
  url = this.getArg('url');
  /** How long the browser's history was before a link in the document was followed: each lies there as a step of its own. */
  private before?: number;

  onLoaded() {
    this.before ??= history.length;
  }

  /** To the page of the document that was read before; from the first one, out. */
  readonly back = () => history.back();

  readonly leave = () => {
    const close = () => NavigateNativeUtil.closeNativePage();
    if (!this.before) return close();
    const { before } = this;
    this.url = undefined; // else the document would be loaded once more on the way
    this.update();
    setTimeout(() => {
      history.pushState(history.state, ''); // nothing lies ahead now, so the length tells how many steps were taken
      addEventListener('popstate', close, { once: true });
      history.go(Math.min(-1, before - history.length));
    });
  };
}
