/*
 * Lists the delivery addresses and holds what can be done with them: delete, edit, add, and switch
 * the default mark. Opened with isChoose, it also offers an action that closes the page and hands
 * the tapped address back to whoever opened it.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goRawOperateAddressPage } from '@/router/TradingRoute';

/** Where the user has raw material delivered: to look after, or to choose from. */
export class AddressesController extends ListController<RawAddressEntity, { isChoose: boolean }> {
  readonly title = S.loaded.raw_address;
  private readonly isChoose = this.getArgOrParams('isChoose', flagOrFalse);
  readonly lists = new RecordLists<RawAddressEntity>(this, (page) => this.send(TradingApi.getAddressList(page)));

  override nameOf({ address }: RawAddressEntity) {
    return address;
  }
  readonly setDefault: Action<RawAddressEntity> = {
    text: '',
    // Works as a switch: an address that is the default is sent with '0', any other with '1'. The
    // fields are picked one by one, so what else the row carries, such as the names of its
    // regions, is not sent.
    run: ({ addressId, receiver, receiverPhone, provinceCode, cityCode, districtCode, address, isDefault }) => {
      const same = { addressId, receiver, receiverPhone, provinceCode, cityCode, districtCode, address };
      return this.send(TradingApi.updateAddress({ ...same, isDefault: isDefault ? '0' : '1' }));
    },
  };
  readonly changes: Action<RawAddressEntity>[] = [
    {
      text: S.loaded.delete,
      color: 'lineGrey',
      question: S.loaded.raw_delete_address_msg,
      run: ({ addressId }) => this.send(TradingApi.deleteAddress(addressId)),
    },
    { text: S.loaded.edit, open: goRawOperateAddressPage },
  ];
  /**
   * Opens the form without an address, so that it adds one.
   */
  override get foot(): Action[] {
    return [{ text: S.loaded.public_add, open: () => goRawOperateAddressPage() }];
  }

  /**
   * Undefined unless the page was opened to choose; the cards then take no tap.
   */
  readonly choose: Action<RawAddressEntity> | undefined = this.isChoose
    ? { text: '', does: (address) => this.route.close(address) }
    : undefined;
}
