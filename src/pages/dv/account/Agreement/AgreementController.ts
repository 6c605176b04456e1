import { DvPageController } from '@/core_kit/pages/DvPageController';

export class AgreementController extends DvPageController<{ title: string; url: string }> {
  readonly title = this.getArg('title');
  readonly url = this.getArg('url');

  /** To the page of the document that was read before; from the first one, out. */
  readonly back = () => history.back();
  /** Out, however much was read. Chromium 100 and 101 know no such way, and go back page by page. */
  readonly leave = () => ('navigation' in window ? navigation : history).back();
}
