import { entity, type Field, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { parseJson } from '@/core_kit/json/parseJson';
import { inOneLine } from '../inOneLine';

/** What else the server says of an address goes back with it. */
export type AddressEntity = Record<string, unknown> & {
  country?: string;
  province?: string;
  city?: string;
  district?: string;
  address?: string;
};

/** It sends a list of them as one text. */
const addresses: Field<AddressEntity[]> = {
  read(value) {
    try {
      const list = parseJson(text.read(value) ?? '');
      return Array.isArray(list) ? list.filter((one) => one && typeof one === 'object') : [];
    } catch {
      return [];
    }
  },
  write: JSON.stringify,
};

/** The named parts of an address, one after the other. */
export const joined = (address: AddressEntity, parts: (keyof AddressEntity)[]) =>
  inOneLine(parts.map((part) => text.read(address[part])));

/** Whom the service can speak to at a company. */
export const ContactEntity = entity({
  id: named('accContId', text),
  name: text,
  phone: named('contact', text),
  duty: text,
  email: text,
  /** "0" for one that no longer counts. */
  status: named('authentcationStatus', text),
  addresses: named('mailingaddress', addresses),
  detailedAddress: text,
});
export type ContactEntity = RecordOf<typeof ContactEntity>;

/** A company that the user is bound to, as the partner's service knows it. */
export const RepairUserEntity = entity({
  companyId: named('accId', text),
  corporateName: text,
  address: text,
  /** 待认证, 未认证 or 已认证, in every language. */
  status: named('authentcationStatus', text),
  salesOrgId: named('salesOrgID', text),
  salesName: text,
  serviceAgenciesId: named('serviceAgenciesID', text),
  serviceName: text,
  /** Of the user himself. */
  name: text,
  phone: named('contact', text),
  contacts: named('conList', listOf(ContactEntity)),
});
export type RepairUserEntity = RecordOf<typeof RepairUserEntity>;
