/*
 * Draws the user's own tab of the trading home: his user name and factory name from AccountUtils,
 * three entries that lead to further pages, and a button to sign out. It keeps no state. The
 * entries leave through functions of TradingRoute, while signing out goes through the controller,
 * which resets the login choice and closes the native page.
 */
import avatar from 'assets/images/common/man.svg';
import addresses from 'assets/images/partner/addresses.svg';
import orders from 'assets/images/partner/pendingOrders.svg';
import trades from 'assets/images/partner/trades.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { S } from '@/resources/S';
import { goMyPendingOrdersPage, goRawAddressManagePage, goRawDealPage } from '@/router/TradingRoute';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import type { TradingHomeController } from './TradingHomeController';
import style from './MyTab.module.css';

/** Who trades, and what he has ordered and bought. */
export function MyTab({ controller }: { controller: TradingHomeController }) {
  // Read while drawing and not at the top of the module, so that importing this module does not
  // yet need the texts to be loaded.
  const { my_registration_label, my_deal_label, my_location_manage_label, login_out } = S.loaded;
  return (
    <div class={style.page}>
      <div class={style.user}>
        <img src={avatar} alt="" class={style.avatar} />
        <div class={style.names}>
          <strong>{AccountUtils.getUsername()}</strong>
          <span>{AccountUtils.getFactoryName()}</span>
        </div>
      </div>
      <nav class={style.entries}>
        <DvSelectItemView icon={orders} title={my_registration_label} onTap={goMyPendingOrdersPage} />
        <DvSelectItemView icon={trades} title={my_deal_label} onTap={goRawDealPage} />
        <DvSelectItemView icon={addresses} title={my_location_manage_label} onTap={() => void goRawAddressManagePage()} />
      </nav>
      <DvOutlineButton class={style.out} onTap={() => controller.signOut()}>
        {login_out}
      </DvOutlineButton>
    </div>
  );
}
