/*
 * Collects a name, a phone number, a region and a street address, and sends them as a new contact
 * of the company whose id the page was opened with. The confirm action goes through submit, which
 * hands the collected values to add. There the region and the address, two separate rows of the
 * form, are joined into one address record.
 */
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { edit, type FormValues } from '@/ui_kit/DvForm/DvFormEntity';
import { regionRow } from '../regionRow';

const missing = (title: string) => phrase(title, S.loaded.can_not_empty);

/** Names somebody at a company whom the service can speak to. */
export class AddContactController extends FormController<{ companyId: string }> {
  readonly title = S.loaded.bk_add_contact;
  readonly form = {
    name: edit(S.loaded.bk_contact_name, {
      key: 'contactName',
      check: (name) => !name && missing(S.loaded.bk_contact_name),
    }),
    phone: edit(S.loaded.bk_contact_information, {
      key: 'contactInformation',
      check: (phone) => !phone && missing(S.loaded.bk_contact_information),
    }),
    region: regionRow({ check: (region) => !region && missing(S.loaded.bk_provinces_cities) }),
    address: edit(S.loaded.detail_address, { key: 'detailedAddress' }),
  };
  readonly actions: Action[] = [
    {
      text: S.loaded.confirm,
      done: S.loaded.add_success,
      closes: true,
      run: () => this.submit((values) => this.add(values)),
    },
  ];

  private add(values: FormValues) {
    const { region, address } = this.form;
    const accId = this.getArg('companyId');
    // The assertion relies on the region's check having stopped an empty one, so add should run
    // only by way of submit. The street address has no check and becomes '' when it is empty.
    const contactAddList = [{ ...region.value!.address, address: address.value ?? '' }];
    // CompaniesController calls the same method with '1' to change a contact that exists; '0' is
    // for a new one.
    return this.send(AfterSalesApi.operationContactInfo({ accId, ...filled(values), contactAddList }, '0'));
  }
}
