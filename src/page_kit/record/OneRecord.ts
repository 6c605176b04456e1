import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';

/** The record that a page shows. */
export class OneRecord<T> {
  data: T | null = null;
  /** It could not be read; what the server said of it, if anything. */
  failure?: string | null;

  constructor(
    private readonly page: DvPageController,
    private readonly request: () => ApiRequest<T>,
  ) {}

  /** When the page opens, and when the user tries again. */
  readonly read = async () => {
    this.failure = undefined;
    this.page.update();
    const { code, msg, data } = await this.page.send(this.request(), { showLoading: true });
    this.data = code === '1' ? data : null;
    if (this.data === null) this.failure = msg;
    this.page.update();
  };
}
