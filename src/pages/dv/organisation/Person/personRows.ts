/*
 * Builds the rows for a person's own data, with their keys, their choices and which of them must
 * be filled. Each call makes new rows, so forms don't share values. The contacts are grouped
 * apart, which lets a form place them as one block: PersonController spreads them after the
 * gender.
 */
import { choose, untilNow } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import { edit, radio, select } from '@/ui_kit/DvForm/DvFormEntity';

/** What is asked of a new person, and can be changed later. */
export function personRows() {
  const t = S.loaded;
  // The ids are what is stored, the names are only shown in the user's language.
  const genders = [
    { id: '1', name: t.public_male },
    { id: '0', name: t.public_female },
  ];
  return {
    name: edit(t.name, { key: 'name', required: true, clearable: true }),
    workNum: edit(t.work_num, { key: 'workNum', required: true, clearable: true }),
    systemTypes: select(t.workshop_properties, choose.businessTypes(), {
      key: 'systemTypes',
      required: true,
      missing: t.public_choose_hint(t.user_service_attribute),
    }),
    gender: radio(t.gender, genders, { key: 'gender' }),
    birthday: select(t.birthday, choose.day(untilNow), { key: 'birthday' }),
    contacts: {
      QQ: edit(t.qq_num, { key: 'QQ', clearable: true }),
      contactPhone: edit(t.contact_phone, { key: 'contactPhone', input: 'tel', clearable: true }),
      email: edit(t.email, { key: 'email', clearable: true }),
    },
  };
}
