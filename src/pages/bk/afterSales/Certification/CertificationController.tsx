/*
 * Looks up a machine by its code and lets the user apply to be a contact of the company that owns
 * it. Until a machine is found, the rows about it and about the contact are absent, and so is the
 * action. The answer to isRight then decides whether the rows for corrections join them. On
 * submitting, apply sends the machine's ids, the form's values and that answer together. The
 * location is asked for on opening and serves only as a suggestion for one row.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { LocationNativeUtil } from '@/core_kit/host/LocationNativeUtil';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { edit, type FormValues, gap, own, radio, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { MachineSearch } from '../MachineSearch';
import { Terms } from './Terms';

/** Asks the service to take the user for a contact of the company that owns a machine. */
export class CertificationController extends FormController {
  readonly title = S.loaded.bk_auth;
  /**
   * Stands before form, which takes the search's row while it is being built. The callback in turn
   * writes into form, so it must not run until all fields are set up.
   */
  private readonly search = new MachineSearch(this, ({ accountName, address, salesOrgName, dateOfProduction }) => {
    const { form } = this;
    form.company.value = accountName;
    form.address.value = address;
    form.sales.value = salesOrgName;
    form.madeOn.value = dateOfProduction;
  });

  /** What the service knows of the machine. */
  private readonly known = { readOnly: true, multiline: true, absent: () => !this.search.machine };
  /** What the user says beside it. */
  private readonly asked = { required: true, absent: this.known.absent };
  /**
   * Kept as a field of its own because corrected and apply read its value. It starts at '1', so
   * the rows for corrections stay absent until the user says no.
   */
  private readonly isRight = radio(
    S.loaded.bk_info_matches,
    [
      { id: '1', name: S.loaded.yes },
      { id: '0', name: S.loaded.no },
    ],
    { value: '1', absent: this.known.absent },
  );
  /** What the user says in place of it. */
  private readonly corrected = { ...this.asked, absent: () => !this.search.machine || this.isRight.value === '1' };
  /**
   * The shared options above must be initialised before this, as they are spread here. Order
   * counts inside a row too: place sets required to false after spreading corrected, and so undoes
   * the true that comes with it.
   */
  readonly form = {
    gap: gap(),
    code: this.search.row,
    company: edit(S.loaded.bk_corporate, { ...this.known, key: 'customerName' }),
    address: edit(S.loaded.bk_address, { ...this.known, key: 'addressInfo' }),
    sales: edit(S.loaded.bk_sales_organization, { ...this.known, key: 'salesOrgName' }),
    madeOn: edit(S.loaded.bk_production_date, { ...this.known, key: 'dateOfProduction' }),
    isRight: this.isRight,
    contactGap: { ...gap(), absent: this.known.absent },
    contact: edit(S.loaded.bk_contact_user, { ...this.asked, key: 'contactname' }),
    phone: edit(S.loaded.contact_phone_add, { ...this.asked, key: 'contactphone', input: 'tel', value: AccountUtils.getPhone() }),
    region: select(S.loaded.bk_contact_address, choose.region({ isInlandOnly: true }, '-'), {
      key: ['', 'contactarea'],
      required: true,
      missing: S.loaded.public_input_hint(S.loaded.bk_contact_address),
      absent: this.known.absent,
    }),
    street: edit(S.loaded.detail_address, { ...this.asked, key: 'contactaddress', multiline: true }),
    correctedGap: { ...gap(), absent: this.corrected.absent },
    correctedName: edit(S.loaded.customer, { ...this.corrected, key: 'customerwrite' }),
    correctedAddress: edit(S.loaded.detail_address, { ...this.corrected, key: 'addresswrite', multiline: true }),
    place: edit(S.loaded.current_address, { ...this.corrected, required: false, key: 'locationaddress', multiline: true }),
    terms: own(() => <Terms />),
  };

  /**
   * A getter, because the action comes and goes with the machine. That is also why apply can
   * assert that there is one.
   */
  get actions(): Action[] {
    if (!this.search.machine) return [];
    return [{ text: S.loaded.bk_submit_apply, closes: true, run: () => this.submit((values) => this.apply(values)) }];
  }

  override onInit() {
    void this.findPlace();
  }
  private async findPlace() {
    // A failed or refused location turns into null, so the form works without it and the row is
    // merely offered nothing.
    const place = await LocationNativeUtil.startLocation().catch(() => null);
    suggest(this.form.place, place?.address ?? null);
    this.update();
  }
  override onClose() {
    // Ends what findPlace started, whether or not a place was found by then.
    void LocationNativeUtil.stopLocation();
  }

  private apply(values: FormValues) {
    const { account, companyId, workCode, listingId } = this.search.machine!;
    // Later spreads win: customerName is first the machine's account, and the company row's value
    // replaces it whenever filled(values) holds one. The answer goes last, as the text for yes or
    // no instead of the radio's '1' or '0'.
    return this.send(
      AfterSalesApi.contactAuthentication({
        source: '3',
        ...filled({ customerName: account, accountid: companyId, wccode: workCode, machineID: listingId }),
        ...filled(values),
        isagreement: this.isRight.value === '1' ? S.loaded.yes : S.loaded.no,
      }),
    );
  }
}
