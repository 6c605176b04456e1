import { UserChoices } from '@/account/UserChoices';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import type { DvWebSocket, SocketStatus } from '@/core_kit/http/DvWebSocket';
import { oneAtATime } from '@/core_kit/oneAtATime';
import { Loading } from '@/core_kit/overlay/Loading';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { CategoryEntity } from '@/entity/trading/OfferEntity';
import type { RequestOptions } from '@/network/Api';
import { TradingApi } from '@/network/api/TradingApi';
import { priceFeed } from '@/network/priceFeed';
import { ListTabs } from '@/page_kit/list/ListTabs';
import { S } from '@/resources/S';
import { tellPrices } from '../followPrices';
import { mayTrade } from '../mayTrade';
import { OfferFilter } from '../Offers/OfferFilter';
import { OfferSearch, type OffersTab } from '../Offers/OffersController';

/** So long do people wait for the price feed, in milliseconds: then they go on without it. */
const patience = 3000;

const joined = (categories: CategoryEntity[], key: 'code' | 'instrumentIds') =>
  categories
    .map((category) => category[key])
    .filter(Boolean)
    .join();

/** Keeps the price feed open, from which all pages of the trade hear, as long as the user is there. */
export class TradingHomeController extends ListTabs<Partial<OffersTab>> {
  private readonly filter = new OfferFilter(this);
  readonly tabs = [
    { title: S.loaded.raw_material_quotation, filter: this.filter, search: new OfferSearch('keywords') },
    { title: S.loaded.self_selected_products },
    { title: S.loaded.my },
  ];
  /** There are no live prices, and nobody trades without. */
  hasFailed = false;
  private feed?: DvWebSocket;
  private readonly opening = oneAtATime();

  override onInit() {
    const signal = this.cancelToken;
    document.addEventListener('visibilitychange', this.revive, { signal });
    addEventListener('online', this.revive, { signal });
    void this.start();
  }

  readonly start = (options?: RequestOptions) => this.opening(() => this.open(options));

  private async open(options?: RequestOptions) {
    this.feed?.close();
    const { code, data } = await this.send(TradingApi.getCategoryList(), options);
    if (code !== '1') return this.turn(true);
    const categories = data ?? [];
    this.filter.offer(categories);
    const codes = joined(categories, 'code');
    if (!codes) return this.turn(false);
    const token = await this.send(TradingApi.getAccessToken(codes, joined(categories, 'instrumentIds')), options);
    if (token.code !== '1') return this.turn(true);
    // Who has gone on to an offer, and fills in an order perhaps, need not wait.
    const release = this.isCovered ? () => {} : Loading.hold(undefined, S.loaded.connnectSocket);
    setTimeout(release, patience);
    let wasLive = false;
    const onStatus = (status: SocketStatus) => {
      if (status === 'connecting') return;
      release();
      if (status === 'unconnect') return wasLive ? this.revive() : this.giveUp(); // the token may have expired over night
      wasLive = true;
      this.turn(false); // outside trading hours it has nothing more to say
    };
    this.feed = await priceFeed(token.data ?? '', { onMessage: tellPrices, onStatus }, this.cancelToken);
  }

  private turn(hasFailed: boolean) {
    if (hasFailed && document.hidden) return; // it is tried again when the user is back
    this.hasFailed = hasFailed;
    this.update();
  }

  private giveUp() {
    this.turn(true);
    // Where only the network is away, what the user is filling in waits for it.
    if (!document.hidden && navigator.onLine) Navigator.backTo(this.route);
  }

  /** The user is back, or the network; or the prices have broken off. */
  private readonly revive = () => {
    const isDown = !this.feed || this.feed.status === 'unconnect';
    if (!isDown || document.hidden) return;
    if (navigator.onLine) void this.start();
    else this.turn(true); // those that show are old
  };

  /** What is the user's own shows once he trades under his name. */
  readonly choose = (tab: number) =>
    void this.once(async () => {
      if (await mayTrade(this)) this.show(tab);
    });

  signOut() {
    UserChoices.setRawMaterialLogin(false);
    void NavigateNativeUtil.closeNativePage();
  }
}
