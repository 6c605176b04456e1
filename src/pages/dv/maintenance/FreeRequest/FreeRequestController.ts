/*
 * Either files a request for maintenance with the partner firm or shows one that was filed, as
 * `readOnly` decides from the route. For a new request the machine number drives `owner`, which
 * looks the machine up and proposes customer, region and address. `file` then registers the
 * pictures and sends the request with the path it got for them. For an existing one `read` fetches
 * it by `caseID` and builds plain rows from the answer.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { flag } from '@/core_kit/json/entity';
import type { FreeRequestDetailEntity } from '@/entity/maintenance/FreeRequestEntity';
import { FreeMaintenanceApi } from '@/network/api/FreeMaintenanceApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { codeRow } from '@/page_kit/form/codeRow';
import { allNamed } from '@/page_kit/form/collect';
import { Following } from '@/page_kit/form/Following';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { FreeRequestArgs } from '@/router/ServiceRoute';
import { choiceOf, detail, edit, type FormValues, gap, pictures, type Rows, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';

const folder = 'mainStation';

/** Asks the partner firm to maintain a machine, or shows what it was asked. */
export class FreeRequestController extends FormController<FreeRequestArgs> {
  /**
   * Has to stand above `title` and `form`, which read it while the fields are being set.
   */
  override readOnly = this.getArgOrParams('isDetail', flag) ?? false;
  readonly title = this.readOnly ? S.loaded.work_order_details : S.loaded.maintenance_request;
  /** The firm knows whose machine it is. */
  private readonly owner = new Following(this, {
    // A function, because these rows are fields further down and don't exist yet when `owner` is
    // made.
    rows: () => [this.customer, this.region, this.address],
    ask: (number) => FreeMaintenanceApi.findMachine(number),
    // `accountAddress` fills the region and `registrationAddressName` the detailed address; `file`
    // joins the two again.
    take: ({ accountName, accountAddress, registrationAddressName }) => {
      suggest(this.customer, accountName);
      suggest(this.region, choiceOf(accountAddress));
      suggest(this.address, registrationAddressName);
    },
    isProposal: true,
    failure: S.loaded.enterprise_faild,
  });
  private readonly machine = codeRow(this, S.loaded.equipment_number, {
    required: true,
    // A single character is too short to look up: 'A' passes `null` on, 'A1' is followed.
    follow: (number) => this.owner.follow(number && number.length > 1 ? number : null),
  });
  private readonly customer = edit(S.loaded.maintain_enterprise_name, { key: 'customerName', required: true, multiline: true });
  private readonly region = select(S.loaded.maintain_enterprise_address, choose.region(), { required: true });
  private readonly address = edit(S.loaded.detail_address, { required: true, multiline: true });
  /**
   * Kept as a field because `file` reads the keys of the uploaded pictures from it.
   */
  private readonly pictures = pictures(S.loaded.image_upload, folder, { hideCount: true });
  /**
   * Stays undefined in the read-only view until `read` has the request, as its rows are made from
   * the answer.
   */
  form?: Rows = this.readOnly
    ? undefined
    : {
        machine: this.machine,
        customer: this.customer,
        region: this.region,
        address: this.address,
        contact: edit(S.loaded.maintain_contact_person, {
          key: 'contacts',
          required: true,
          value: AccountUtils.getUsername(),
        }),
        phone: edit(S.loaded.contact_phone_add, { key: 'phone', readOnly: true, value: AccountUtils.getPhone() }),
        gap: gap(),
        remark: edit(S.loaded.remarks, { key: 'faultDescription', multiline: true }),
        pictures: this.pictures,
      };

  /**
   * A filed request can only be looked at, so it has no actions.
   */
  get actions(): Action[] {
    return this.readOnly
      ? []
      : [{ text: S.loaded.confirm, done: '', closes: true, run: () => this.submit((values) => this.file(values)) }];
  }

  override onInit() {
    if (this.readOnly) void this.read();
  }

  private async read() {
    const request = await this.load(FreeMaintenanceApi.getRequest(this.getArgOrParams('caseID') ?? null));
    // Without an answer `form` stays undefined, but the page is redrawn either way.
    if (request) this.form = this.rowsOf(request);
    this.update();
  }
  private rowsOf(request: FreeRequestDetailEntity): Rows {
    const t = S.loaded;
    // Pieces of fewer than two characters are dropped: 'a.png,,b.png' gives two pictures, and a
    // missing list or '' gives none.
    const addresses = (request.pictures ?? '').split(',').filter((address) => address.length > 1);
    return {
      number: detail(t.ind_name, request.serviceOrderNo),
      machine: detail(t.equipment_number, request.machineEquipmentCode),
      customer: detail(t.maintain_enterprise_name, request.corporateName),
      address: detail(t.maintain_enterprise_address, request.repairAddress),
      contact: detail(t.maintain_contact_person, request.otherContacts),
      phone: detail(t.contact_phone_add, request.otherTel),
      gap: gap(),
      remark: detail(t.remarks, request.faultDescription),
      pictures: pictures(t.image_upload, folder, {
        hideCount: true,
        value: addresses.map((imgKey) => ({ type: 'http', imgKey })),
      }),
    };
  }

  private async file(values: FormValues) {
    const { save_failed } = S.loaded;
    // Pictures without an `ossKey` are skipped. Keys 'k1' and 'k2' become 'k1,k2'; with no keys
    // the text is empty and nothing is registered.
    const keys = this.pictures.value.flatMap(({ ossKey }) => ossKey ?? []).join();
    const file = keys ? await this.send(FreeMaintenanceApi.registerPictures(keys)) : undefined;
    // If the pictures can't be registered the request isn't sent at all, so it never goes out
    // without them.
    if (file && file.code !== '1') {
      DvToast.showBelow(save_failed);
      return undefined;
    }
    // What the firm has not named goes out as it was typed.
    const { machine, customer } = this;
    const { machineId, accountAlias } = this.owner.answer ?? { machineId: machine.value, accountAlias: customer.value };
    // An untouched customer is sent as the firm's alias, a touched one as it stands in the row:
    // with alias 'K7' and the proposal 'Firm A' left alone, `customerId` is 'K7'; after a change
    // to 'Firm B' it is 'Firm B'. Region and address are joined with nothing between them.
    const response = await this.send(
      FreeMaintenanceApi.submit({
        ...allNamed(values),
        machineId: machineId ?? '',
        customerId: (customer.touched ? customer.value : accountAlias) ?? '',
        repairAddress: `${this.region.value?.name ?? ''}${this.address.value ?? ''}`,
        file: file?.data?.path,
      }),
    );
    // Where the request may have reached the server nothing is said here about a failure; the
    // response goes back to the action in either case.
    if (response.code !== '1' && !response.mayHaveArrived) DvToast.showBelow(save_failed);
    return response;
  }
}
