import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest, RequestOptions } from '@/network/Api';

/** The record that a page shows. */
export class OneRecord<T> {
  private held?: T | null;
  /** It could not be read; what the server said of it, if anything. */
  failure?: string | null;
  private reads = 0;

  constructor(
    private readonly page: DvPageController,
    private readonly request: () => ApiRequest<T>,
  ) {}

  /** Undefined until it has come; null where there is none. */
  get data() {
    return this.held;
  }

  /** When the page opens, and when the user tries again. */
  readonly read = () => {
    this.failure = undefined;
    this.page.update();
    return this.ask({ showLoading: true }, false);
  };

  /** When it may show already: a failure leaves it as it is, and holds false. */
  readonly refresh = (options?: RequestOptions) => this.ask(options, true);

  /** It has come by another way: whatever is still being read is older. */
  take(data: T | null) {
    this.reads++;
    this.held = data;
    this.failure = undefined;
    this.page.update();
  }

  private async ask(options: RequestOptions | undefined, staysOnFailure: boolean) {
    const read = ++this.reads;
    const { code, msg, data } = await this.page.send(this.request(), options);
    if (read !== this.reads) return undefined; // of several answers the newest counts
    const isGood = code === '1';
    if (isGood) this.held = data;
    else if (!staysOnFailure) this.held = undefined;
    this.failure = isGood || this.held ? undefined : msg;
    this.page.update();
    return isGood;
  }
}
