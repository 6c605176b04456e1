/*
 * Draws the trading home: a head, a bar with three tabs at the foot, and between them either a
 * list or the user's own part. Which tab is shown, its title and its actions come from the
 * controller. A tap on the bar only hands the index to choose, and the tab changes once mayTrade
 * has agreed there.
 */
import me from 'assets/images/home/me.svg';
import meSelected from 'assets/images/home/meChosen.svg';
import favourites from 'assets/images/partner/favourites.svg';
import favouritesSelected from 'assets/images/partner/favouritesChosen.svg';
import offers from 'assets/images/partner/offers.svg';
import offersSelected from 'assets/images/partner/offersChosen.svg';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ListFailure } from '@/page_kit/ListFailure';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvBottomTabBar } from '@/ui_kit/DvBottomTabBar/DvBottomTabBar';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { FavouritesPage } from '../Favourites/FavouritesPage';
import { OffersPage } from '../Offers/OffersPage';
import { MyTab } from './MyTab';
import { TradingHomeController } from './TradingHomeController';
import style from './TradingHomePage.module.css';

/**
 * Goes by the tab's index, in the same order as items below and tabs in the controller. Index 2
 * has no entry here, which is how the user's own part comes to be drawn instead of a list.
 */
const lists = [() => ({ OffersPage }), () => ({ FavouritesPage })];

/** The first page of the partner firm's trade in raw materials. */
export const TradingHomePage = page(TradingHomeController, ({ controller }) => {
  const { titles, shown, shownActions, prices, choose } = controller;
  const { offer, optional, my, material_sale, request_data_error } = S.loaded;
  // Back leaves the native page as a whole and does not just close a route, as signOut in the
  // controller does too.
  const onBack = NavigateNativeUtil.closeNativePage;
  // Failed prices take the place of the tabs as well, so there is nothing to switch to until they
  // come. The retry calls the same open as onInit, this time with showLoading.
  if (prices.hasFailed) {
    return (
      <DvScaffold head={<DvHeadBar title={material_sale} onBack={onBack} />}>
        <ListFailure reason={request_data_error} onRetry={() => void prices.open({ showLoading: true })} />
      </DvScaffold>
    );
  }
  const items = [
    { label: offer, icon: offers, selectedIcon: offersSelected },
    { label: optional, icon: favourites, selectedIcon: favouritesSelected },
    { label: my, icon: me, selectedIcon: meSelected },
  ];
  const list = lists[shown];
  return (
    <DvScaffold
      head={<DvHeadBar title={titles[shown]} actions={shownActions} onBack={onBack} />}
      foot={<DvBottomTabBar items={items} value={shown} onChange={choose} />}
    >
      {list ? (
        // A list begins anew whenever it shows.
        <PartView key={shown} shown whole={controller} load={list} context={controller.outerOf(shown)} class={style.list} />
      ) : (
        <MyTab controller={controller} />
      )}
    </DvScaffold>
  );
});
