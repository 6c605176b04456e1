import { Navigator } from '@/core_kit/pages/Navigator';
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import type { RawAddressEntity, RawCodeEntity } from '@/entity/trading/RawAddressEntity';

// The partner firm's trade in raw materials. `goRawMaterialPage` opens its first page.

/** True when something of the offer was bought. */
export const goRawMaterialGoodsDetailPage = (offerId: string | null) =>
  Navigator.push('/raw_material/GoodsDetailPage', { offerId }) as Promise<true | undefined>;

/** What the user is about to buy, just as he sees it and as it is sent, whatever the prices do meanwhile. */
export interface Purchase {
  offer: OfferEntity;
  /** What one unit costs now, and what the user pays for it: of a floating price, he names his own. */
  unitPrice: string | null;
  price: string;
  quantity: string;
  /** Null where the price includes it. */
  freight: string | null;
  amount: string;
  /** With the freight. */
  totalAmount: string;
  addressId: string | null;
  place: string;
}
/** Holds 'bought' when that is sure, and true when it may be so. */
export const goConfirmOrder = (purchase: Purchase) =>
  Navigator.push('/ConfirmOrder', { purchase }) as Promise<'bought' | true | undefined>;
/** What has come of a purchase. */
export interface Bought {
  /** It waits for its price. */
  isPending: boolean;
  id: string | null;
}
export const goSuccessInterfacePage = (bought: Bought) => Navigator.push('/SuccessInterfacePage', bought);

export const goMyPendingOrdersPage = () => Navigator.push('/raw_material/MyPendingOrdersPage');
/** True when the order was cancelled. */
export const goSellMaterialDetailPage = (id: string | null) =>
  Navigator.push('/SellMaterialDetailPage', { id }) as Promise<true | undefined>;
export const goRawDealPage = () => Navigator.push('/RawDealPage');
export const goDealDetailPage = (tradeId: string | null) => Navigator.push('/DealDetailPage', { tradeId });
export const goFreightInfoPage = () => Navigator.push('/FreightInfoPage');

/** Lets the user choose an address, or only look after them. True when some have changed and none was chosen. */
export const goRawAddressManagePage = (isChoose = false) =>
  Navigator.push('/RawAddressManagePage', { isChoose }) as Promise<RawAddressEntity | true | undefined>;
/** A new address, or one to change; true when that was done. */
export const goRawOperateAddressPage = (address?: RawAddressEntity) =>
  Navigator.push('/RawOperateAddressPage', { address }) as Promise<true | undefined>;
/** A province, and as far as there are any, a city in it and a district in that. */
export const goRawChooseAddressPage = () => Navigator.push('/RawChooseAddressPage') as Promise<RawCodeEntity[] | undefined>;
