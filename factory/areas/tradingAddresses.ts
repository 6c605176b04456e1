/*
 * Answers the requests about delivery addresses: listing, adding, changing and deleting them, and
 * choosing a region level by level. The handlers work on the array that addresses gives for a
 * store and alter it in place. Adding and updating both go through change, which reads the form
 * and leaves at most one address marked as default. An address holds only the codes of its
 * regions; their names are looked up when it is written out.
 */
import { Answer, type Call, Page, post, refuse } from '../area';
import { nextAfter } from '../store/numbers';
import { kept, type Store } from '../store/Store';

export interface Address {
  id: string;
  receiver: string;
  receiverPhone: string;
  /** Province, city and district, as far as the region has them. */
  codes: string[];
  street: string;
  isDefault: boolean;
}

/**
 * Position matters: codes[n] of an address belongs to levels[n], and the field names are built
 * from it, such as cityCode for n = 1.
 */
const levels = ['province', 'city', 'district'] as const;
const phones = ['13800138000', '13900139002', '0574-86880003'];

/** Where the user has his raw material delivered. */
export const addresses = kept((store): Address[] =>
  store.names.deliveryPlaces.map(([receiver, street, codes], n) => ({
    id: String(301 + n),
    receiver,
    receiverPhone: phones[n]!,
    codes,
    street,
    isDefault: n === 0,
  })),
);

const regionNames = ({ names: { regions } }: Store, codes: string[]) =>
  codes.map((code) => ({ ...regions.provinces, ...regions.cities, ...regions.districts })[code]!);

/** As one text: the service stores it with an order. */
export const placeOf = (store: Store, { codes, street }: Address) => store.names.address([...regionNames(store, codes), street]);

/** Under the names that the service uses. */
const written = (store: Store, { id, receiver, receiverPhone, codes, street, isDefault }: Address, phone: string) => ({
  ...Object.fromEntries(
    regionNames(store, codes).flatMap((name, n) => [
      [`${levels[n]}Code`, codes[n]],
      [`${levels[n]}Name`, name],
    ]),
  ),
  addressId: id,
  phone,
  receiver,
  receiverPhone,
  address: street,
  isDefault,
});

function change(call: Call, address: Address) {
  const { need, params } = call;
  need('phone');
  const isDefault = need('isDefault') === '1';
  // The others lose the mark before this address gets it, so two defaults can't occur. Having none
  // is allowed.
  if (isDefault) for (const other of addresses(call.store)) other.isDefault = false;
  // A city or district that isn't sent keeps its old code, while an empty one is dropped from the
  // list. A new address has no codes yet, hence the optional access.
  Object.assign(address, {
    receiver: need('receiver'),
    receiverPhone: need('receiverPhone'),
    codes: [need('provinceCode'), params.cityCode ?? address.codes?.[1], params.districtCode ?? address.codes?.[2]].filter(
      Boolean,
    ),
    street: need('address'),
    isDefault,
  });
}

/**
 * Selects by the start of the code: a province 330000, cut to 33, leaves the cities that begin
 * with 33. The empty default leaves all.
 */
const regions = (level: (typeof levels)[number], list: Record<string, string>, within = '') =>
  Object.entries(list)
    .filter(([code]) => code.startsWith(within))
    .map(([code, name]) => ({ [`${level}Id`]: `R${code}`, [`${level}Code`]: code, [`${level}Name`]: name }));

const path = 'nimbra_bk_material_trade/v1/ec/api';

export default [
  post(`${path}/getAddressList`, ({ store, need }) => {
    const rows = addresses(store).map((address) => written(store, address, need('phone')));
    const { data, ...page } = new Page(rows, need('currentPage'), 10);
    return new Answer({ ...page, data: { records: data } });
  }),
  post(`${path}/addAddress`, (call) => {
    const all = addresses(call.store);
    const address = { id: nextAfter('', all, 'id') } as Address;
    change(call, address);
    all.push(address);
  }),
  post(`${path}/updateAddress`, (call) => {
    const id = call.need('addressId');
    change(call, addresses(call.store).find((address) => address.id === id) ?? refuse('地址不存在'));
  }),
  post(`${path}/deleteAddress`, ({ store, need }) => {
    const all = addresses(store);
    const place = all.findIndex(({ id }) => id === need('id'));
    // The refusal has to end the handler, since splice at -1 would remove the last address.
    if (place < 0) refuse('地址不存在');
    all.splice(place, 1);
  }),
  post(`${path}/getProvinceList`, ({ store }) => regions('province', store.names.regions.provinces)),
  post(`${path}/getCityList`, ({ store, need }) => regions('city', store.names.regions.cities, need('provinceCode').slice(0, 2))),
  post(`${path}/getDistrictList`, ({ store, need }) =>
    regions('district', store.names.regions.districts, need('cityCode').slice(0, 4)),
  ),
];
