import type { DvWebSocket, SocketStatus } from '@/core_kit/http/DvWebSocket';
import { Loading } from '@/core_kit/overlay/Loading';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { CategoryEntity } from '@/entity/trading/OfferEntity';
import type { RequestOptions } from '@/network/Api';
import { TradingApi } from '@/network/api/TradingApi';
import { priceFeed } from '@/network/priceFeed';
import { S } from '@/resources/S';
import { tellPrices } from '../followPrices';

/** So long do people wait for the price feed, in milliseconds: then they go on without it. */
const patience = 3000;
/** How long the old prices may stand once the feed has broken off. */
const longest = 30_000;
/** Until then: how long after a try has failed the next one begins, and after how long one that hangs is given up. */
const pause = 2000;
const longestTry = 10_000;

const joined = (categories: CategoryEntity[], key: 'code' | 'instrumentIds') =>
  categories
    .map((category) => category[key])
    .filter(Boolean)
    .join();

/** The price feed, from which all pages of the trade hear. It is opened anew whenever it breaks off, as long as the user is there. */
export class LivePrices {
  /** There are none, and nobody trades without. */
  hasFailed = false;
  private feed?: DvWebSocket;
  /** Only the last one counts: in a weak network, those before may hang. */
  private tries = 0;
  private retry?: ReturnType<typeof setTimeout>;
  /** Runs as long as the prices that show are old. */
  private end?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly page: DvPageController,
    private readonly offer: (categories: CategoryEntity[]) => void,
  ) {
    const signal = page.cancelToken;
    document.addEventListener('visibilitychange', this.revive, { signal });
    addEventListener('online', this.revive, { signal });
    signal.addEventListener('abort', () => this.stop(), { once: true });
  }

  /** Other tries count no more, so the user can begin one while another hangs. */
  async open(options?: RequestOptions) {
    clearTimeout(this.retry);
    this.feed?.close();
    const own = ++this.tries;
    const { code, data } = await this.page.send(TradingApi.getCategoryList(), options);
    if (own !== this.tries) return;
    if (code !== '1') return this.fail();
    const categories = data ?? [];
    this.offer(categories);
    const codes = joined(categories, 'code');
    if (!codes) return this.succeed();
    const token = await this.page.send(TradingApi.getAccessToken(codes, joined(categories, 'instrumentIds')), options);
    if (own !== this.tries) return;
    if (token.code !== '1') return this.fail();
    await this.listen(token.data ?? '');
  }

  private async listen(token: string) {
    clearTimeout(this.retry); // from here on, the feed itself tries again
    // Who has gone on to an offer, and fills in an order perhaps, need not wait.
    const isAwaited = !this.end && !this.page.isCovered;
    const release = isAwaited ? Loading.hold(undefined, S.loaded.connnectSocket) : () => {};
    setTimeout(release, patience);
    let wasLive = false;
    const onStatus = (status: SocketStatus) => {
      if (status === 'connecting') return wasLive && this.endLater();
      release();
      if (status === 'unconnect') return this.end ? this.tryAgain() : this.giveUp(); // the token may have expired over night
      wasLive = true;
      this.succeed(); // outside trading hours it has nothing more to say
    };
    const own = this.tries;
    const feed = await priceFeed(token, { onMessage: tellPrices, onStatus }, this.page.cancelToken);
    if (own === this.tries) this.feed = feed;
    else feed.close();
  }

  private succeed() {
    clearTimeout(this.retry);
    clearTimeout(this.end);
    this.end = undefined;
    this.turn(false);
  }

  private fail() {
    clearTimeout(this.retry);
    if (this.end) this.retry = setTimeout(this.tryAgain, pause);
    else this.giveUp();
  }

  private readonly tryAgain = () => {
    if (document.hidden) return;
    void this.open({ showErrorMsg: false });
    this.retry = setTimeout(this.tryAgain, longestTry);
  };

  private endLater() {
    this.end ??= setTimeout(() => this.giveUp(), longest);
  }

  private giveUp() {
    this.stop();
    if (document.hidden) return; // it is tried again when the user is back
    this.turn(true);
    // Where only the network is away, nobody can buy, and what the user is filling in waits for it.
    if (navigator.onLine) Navigator.backTo(this.page.route);
  }

  /** The user is back, or the network. */
  private readonly revive = () => {
    const isDown = !this.feed || this.feed.status === 'unconnect';
    if (!isDown || document.hidden) return;
    this.stop();
    this.endLater();
    this.tryAgain();
  };

  private stop() {
    this.tries++;
    clearTimeout(this.retry);
    clearTimeout(this.end);
    this.end = undefined;
    this.feed?.close();
  }

  private turn(hasFailed: boolean) {
    this.hasFailed = hasFailed;
    this.page.update();
  }
}
