import { UserChoices } from '@/account/UserChoices';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { ListTabs } from '@/page_kit/list/ListTabs';
import { S } from '@/resources/S';
import { mayTrade } from '../mayTrade';
import { OfferFilter } from '../Offers/OfferFilter';
import { OfferSearch, type OffersTab } from '../Offers/OffersController';
import { LivePrices } from './LivePrices';

/** Offers of raw material, the user's favourites among them, and his own trade. */
export class TradingHomeController extends ListTabs<Partial<OffersTab>> {
  private readonly filter = new OfferFilter(this);
  readonly tabs = [
    { title: S.loaded.raw_material_quotation, filter: this.filter, search: new OfferSearch('keywords') },
    { title: S.loaded.self_selected_products },
    { title: S.loaded.my },
  ];
  readonly prices = new LivePrices(this, (categories) => this.filter.offer(categories));

  override onInit() {
    void this.prices.open();
  }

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
