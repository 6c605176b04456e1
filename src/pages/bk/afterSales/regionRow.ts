/*
 * Makes the row in which a contact's region is picked, and turns an address into the choice that
 * such a row holds.
 */
import { type AddressEntity, joined } from '@/entity/afterSales/RepairUserEntity';
import { S } from '@/resources/S';
import { goAddressPickPage } from '@/router/ChooseRoute';
import { type Choice, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Region extends Choice {
  address: AddressEntity;
}

/**
 * The joined names serve as the id too, so equal names give equal ids.
 */
export function regionOf(address: AddressEntity): Region {
  const name = joined(address, ['province', 'city', 'district']);
  return { id: name, name, address };
}

/** Province, city and district of a contact. */
export const regionRow = (rest?: Partial<SelectRow<Region>>) =>
  select<Region>(
    S.loaded.bk_provinces_cities,
    async () => {
      // Leaving the picker without an answer gives no district, and so no choice.
      const [province, city, district] = (await goAddressPickPage({ isInlandOnly: true })) ?? [];
      return district ? regionOf({ province, city, district }) : undefined;
    },
    rest,
  );
