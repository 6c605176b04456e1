/*
 * One form serves for adding an address and for changing one, depending on whether an address was
 * handed over. Fields with a key are filled from the address by name, while onInit sets the region
 * and the default mark by hand. On saving, the region is spread into its three codes again, and
 * the presence of an addressId decides between an update and an addition.
 */
import type { RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { allNamed, filled } from '@/page_kit/form/collect';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goRawChooseAddressPage } from '@/router/TradingRoute';
import { checkBox, type Choice, edit, select } from '@/ui_kit/DvForm/DvFormEntity';

/** A province, a city and a district, as far as there are any. */
interface Region extends Choice {
  codes: (string | null)[];
}
/**
 * Parts without an id drop out: ids '1', '12' and null give the id '1,12', two codes and two
 * names. If none is left, the result is null, which the form's check refuses.
 */
const regionOf = (parts: Choice[]): Region | null => {
  const known = parts.filter(({ id }) => id);
  const codes = known.map(({ id }) => id);
  return known.length ? { id: codes.join(), name: known.map(({ name }) => name).join(' '), codes } : null;
};

/**
 * The check gives false for a filled field, which means no complaint, and a hint for an empty one.
 */
const text = (title: string, key: string, multiline = false) =>
  edit(title, { key, multiline, clearable: true, check: (value) => !value && S.loaded.public_input_hint(title) });

/** A new address, or one to change. */
export class AddressController extends FormController<{ address: RawAddressEntity }> {
  /**
   * Has to stand above title and form: fields are set in order, and both read it.
   */
  private readonly address = this.getArg('address');
  readonly title = this.address ? S.loaded.raw_edit_address_label : S.loaded.raw_add_address;
  readonly form = fill(
    {
      receiver: text(S.loaded.raw_consignee, 'receiver'),
      phone: text(S.loaded.public_phone, 'receiverPhone'),
      region: select<Region>(
        S.loaded.raw_choose_address,
        async () => regionOf((await goRawChooseAddressPage()) ?? []) ?? undefined,
        {
          hint: '',
          check: (region) => !region && S.loaded.public_choose_hint(S.loaded.raw_choose_address),
          // The check above refuses a missing region, and the `!` below relies on that. With two
          // codes only, districtCode is undefined.
          send: (region) => {
            const [provinceCode, cityCode, districtCode] = region!.codes;
            return { provinceCode, cityCode, districtCode };
          },
        },
      ),
      street: text(S.loaded.detail_address, 'address', true),
      isDefault: checkBox(S.loaded.raw_if_default, { key: 'isDefault' }),
    },
    this.address ?? {},
  );
  readonly actions: Action[] = [{ text: S.loaded.confirm, closes: true, run: () => this.save() }];

  override onInit() {
    const { address, form } = this;
    if (!address) return;
    form.isDefault.value = address.isDefault;
    // Codes are told apart by position alone, so the order has to be province, city, district.
    form.region.value = regionOf([
      { id: address.provinceCode, name: address.provinceName },
      { id: address.cityCode, name: address.cityName },
      { id: address.districtCode, name: address.districtName },
    ]);
  }

  private save() {
    return this.submit((values) => {
      const { addressId } = this.address ?? {};
      // The new region may have no district: the old one has to go.
      if (addressId) return this.send(TradingApi.updateAddress({ addressId, ...allNamed(values) }));
      return this.send(TradingApi.addAddress(filled(values)));
    });
  }
}
