/*
 * Shows the user's first company and its contacts, and lets him read and change the details of one
 * of them. The companies live in a OneRecord, while the choice is kept as an id and looked up in
 * the data that was read last. The form is a copy of the chosen contact: show fills it, save sends
 * it and forget empties it. The readOnly flag tells whether the user is editing that copy, and
 * guards it from being overwritten by a new read.
 */
import turnTo from 'assets/images/partner/switch.svg';
import unbind from 'assets/images/partner/unbind.svg';
import { type ContactEntity, joined, type RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import {
  type ChangeCompanyArgs,
  goRepairAddContactPage,
  goRepairAttestationPage,
  goRepairCompayOperatePage,
} from '@/router/AfterSalesRoute';
import { clear, edit } from '@/ui_kit/DvForm/DvFormEntity';
import { regionOf, regionRow } from '../regionRow';

/** The company that the user works for, the others that he is bound to, and whom the service can speak to there. */
export class CompaniesController extends FormController<{ companies: RepairUserEntity[] | null }> {
  readonly title = S.loaded.bk_enterprise_contact_manage;
  readonly companies = new OneRecord(this, () => AfterSalesApi.getAccountInfo());
  /**
   * Only the id is held, since a new read can bring new objects for the same contacts; null means
   * that nobody is chosen.
   */
  private contactId: string | null = null;
  override readOnly = true;
  readonly form = {
    status: edit(S.loaded.bk_certification_status, { readOnly: true }),
    phone: edit(S.loaded.bk_contact_way),
    duty: edit(S.loaded.bk_duty),
    email: edit(S.loaded.bk_email),
    region: regionRow(),
    address: edit(S.loaded.detail_address),
  };

  readonly certify: Action = { text: S.loaded.bk_add, open: () => goRepairAttestationPage() };
  readonly changeCompany: Action[] = [
    { text: S.loaded.bk_unbind, icon: unbind, open: () => this.openCompanies('unbind') },
    { text: S.loaded.renovate_change, icon: turnTo, open: () => this.openCompanies('change') },
  ];
  readonly addContact: Action = {
    text: S.loaded.bk_add,
    // A contact has to belong to a company, so without a company id the user is asked to certify
    // first. The assertions in open rest on this.
    refusal: () => !this.company?.companyId && S.loaded.bk_please_certification,
    open: () => this.forgetAfter(goRepairAddContactPage(this.company!.companyId!)),
  };

  get company() {
    return this.companies.data?.[0];
  }
  /** The one whose details show. */
  get contact() {
    return this.company?.contacts?.find(({ id }) => id === this.contactId);
  }
  /** Begins to change the details of the contact, or ends it. */
  get edit(): Action | undefined {
    const { contact } = this;
    if (!contact) return undefined;
    // One button in two states: it opens the rows for editing, or saves them. The contact passed
    // to save is the one found when this getter ran.
    return this.readOnly
      ? { text: S.loaded.edit, does: () => this.setReadOnly(false) }
      : { text: S.loaded.complete_label, run: () => this.save(contact) };
  }
  get actions() {
    // The page places these beside its headings; edit is left out while no contact is chosen.
    return [this.certify, ...this.changeCompany, this.addContact, ...(this.edit ? [this.edit] : [])];
  }

  override onInit() {
    const known = this.getArg('companies');
    // Companies passed in by the opener spare the first read.
    if (known) this.companies.take(known);
    else void this.companies.read();
  }
  override async reload() {
    const isRead = await this.companies.read();
    // Looked up after the read, so it comes from the new data. If the contact is still there, the
    // rows are filled again, but not during editing, when that would overwrite the user's input.
    // If it is gone from data that did arrive, the choice is dropped; without data the choice
    // stays.
    const { contact } = this;
    if (contact && this.readOnly) this.show(contact);
    else if (!contact && this.contactId && this.companies.data) this.forget();
    return isRead;
  }
  override lookAgain() {
    // During editing the reload above is passed by, and with it the step that could forget the
    // contact and clear the rows.
    return this.readOnly ? this.reload() : this.companies.refresh();
  }

  choose(contact: ContactEntity) {
    // A tap on the chosen contact does nothing, so it can't put the old details over changes being
    // made.
    if (contact.id === this.contactId) return;
    this.contactId = contact.id;
    this.show(contact);
  }
  private show(contact: ContactEntity) {
    const { status, phone, duty, email, region, address } = this.form;
    // Only the first address has rows in the form; with an empty list this is undefined, and the
    // two address rows fall back below.
    const [first] = contact.addresses;
    // Only '0' counts as invalid; any other status, a missing one too, shows as effective.
    status.value = contact.status === '0' ? S.loaded.bk_invalid : S.loaded.bk_effective;
    phone.value = contact.phone;
    duty.value = contact.duty;
    email.value = contact.email;
    region.value = first ? regionOf(first) : null;
    address.value = first ? joined(first, ['address']) : contact.detailedAddress;
    this.update();
  }

  private setReadOnly(readOnly: boolean) {
    this.readOnly = readOnly;
    this.update();
  }

  private openCompanies(type: ChangeCompanyArgs['type']) {
    return this.forgetAfter(goRepairCompayOperatePage({ type, companies: this.companies.data ?? [] }));
  }
  private async forgetAfter(page: Promise<true | undefined>) {
    // Waits for the opened page to give its result. True means that something was changed there,
    // so the chosen contact may no longer fit; the result is then passed on to whoever called
    // open.
    const isChanged = await page;
    if (isChanged) this.forget();
    return isChanged;
  }
  private forget() {
    this.contactId = null;
    this.readOnly = true;
    clear(...this.rows);
    this.update();
  }

  private async save(contact: ContactEntity) {
    const { phone, duty, email, region, address } = this.form;
    // The form edits only the first address, so the others are set aside to be sent back as they
    // were.
    const [first, ...others] = contact.addresses;
    // Later spreads win, so the region and the street replace those of the first address while its
    // remaining fields stay. Addresses a, b and c go out as the changed a, then b and c. With no
    // address yet, first is undefined, adds nothing, and the list holds just the new one.
    const changed = {
      accountId: this.company!.companyId,
      cemId: contact.id,
      contactName: contact.name,
      contactInformation: phone.value,
      responseibilities: duty.value,
      mailbox: email.value,
      detailedAddress: address.value,
      contactAddList: region.value && [{ ...first, ...region.value.address, address: address.value ?? '' }, ...others],
    };
    const response = await this.send(AfterSalesApi.operationContactInfo(changed, '1'));
    // Only code '1' ends the editing. After any other code the contact stays chosen and the rows
    // stay open, so the user can try again with what he typed.
    if (response.code === '1') {
      this.contactId = null;
      this.readOnly = true;
    }
    return response;
  }
}
