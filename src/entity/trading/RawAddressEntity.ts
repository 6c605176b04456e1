import { entity, flagOrFalse, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable, listOrNone } from '../fields';

/** Where the user has raw material delivered. */
export const RawAddressEntity = entity({
  addressId: text,
  receiver: text,
  receiverPhone: text,
  provinceCode: text,
  provinceName: text,
  cityCode: text,
  cityName: text,
  districtCode: text,
  districtName: text,
  address: text,
  isDefault: flagOrFalse,
});
export type RawAddressEntity = RecordOf<typeof RawAddressEntity>;

/** A province, a city or a district; the service tells them apart by its own codes. */
export const provinces = listOrNone(entity(choosable('provinceCode', 'provinceName')));
export const cities = listOrNone(entity(choosable('cityCode', 'cityName')));
export const districts = listOrNone(entity(choosable('districtCode', 'districtName')));
export type RawCodeEntity = ReturnType<typeof provinces.read>[number];
