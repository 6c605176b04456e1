import scanner from 'assets/images/common/ic_saoma_20.png';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { flag } from '@/core_kit/json/entity';
import type { FreeRequestDetailEntity } from '@/entity/maintenance/FreeRequestEntity';
import { FreeMaintenanceApi } from '@/network/api/FreeMaintenanceApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { S } from '@/resources/S';
import type { FreeRequestArgs } from '@/router/ServiceRoute';
import { choiceOf, detail, edit, type EditRow, gap, pictures, type Rows, select } from '@/ui_kit/DvForm/DvFormEntity';
import type { FormValues } from '@/ui_kit/DvForm/DvFormEntity';

const folder = 'mainStation';

/** Asks the partner firm to maintain a machine, or shows what it was asked. */
export class FreeRequestController extends FormController<FreeRequestArgs> {
  override readOnly = this.getArgOrParams('isDetail', flag) ?? false;
  readonly title = this.readOnly ? S.loaded.work_order_details : S.loaded.maintenance_request;
  /** What the firm calls the machine and its owner: as typed, until it has been asked. */
  private machineId: string | null = null;
  private customerId: string | null = null;
  private lookedUp = '';

  private readonly machine: EditRow = edit(S.loaded.equipment_number, {
    required: true,
    onChange: (text) => (this.machineId = text),
    onLeave: () => this.findMachine(),
    buttons: [{ text: S.loaded.scan_code, icon: scanner, onTap: () => this.scan() }],
  });
  private readonly customer = edit(S.loaded.maintain_enterprise_name, {
    key: 'customerName',
    required: true,
    multiline: true,
    onChange: (text) => (this.customerId = text),
  });
  private readonly region = select(S.loaded.maintain_enterprise_address, choose.region(), { required: true });
  private readonly address = edit(S.loaded.detail_address, { required: true, multiline: true });
  private readonly pictures = pictures(S.loaded.image_upload, folder, { hideCount: true });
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
    if (request) this.form = this.rowsOf(request);
    this.update();
  }
  private rowsOf(request: FreeRequestDetailEntity): Rows {
    const t = S.loaded;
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

  private async scan() {
    const code = await ScanCodeUtils.scanText();
    if (!code) return;
    this.machine.value = this.machineId = code;
    this.update();
    this.findMachine();
  }
  /** The firm knows whose machine it is, once it has a whole number. */
  private findMachine() {
    const number = this.machine.value ?? '';
    if (number.length < 2 || number === this.lookedUp) return;
    this.lookedUp = number;
    const request = this.send(FreeMaintenanceApi.findMachine(number)).then((response) => {
      if (response.code === '1') return response;
      this.lookedUp = '';
      DvToast.showError(S.loaded.enterprise_faild);
      return response;
    });
    void this.lookUps.ask('machine', request, (found) => {
      this.machineId = found.machineId;
      this.customerId = found.accountAlias;
      this.customer.value = found.accountName;
      this.region.value = choiceOf(found.accountAddress);
      this.address.value = found.registrationAddressName;
      this.update();
    });
  }

  private async file(values: FormValues) {
    const { save_failed } = S.loaded;
    const keys = this.pictures.value.flatMap(({ ossKey }) => ossKey ?? []).join();
    const file = keys ? await this.send(FreeMaintenanceApi.registerPictures(keys)) : undefined;
    if (file && file.code !== '1') {
      DvToast.showError(save_failed);
      return undefined;
    }
    const response = await this.send(
      FreeMaintenanceApi.submit({
        ...values,
        machineId: this.machineId ?? '',
        customerId: this.customerId ?? '',
        repairAddress: `${this.region.value?.name ?? ''}${this.address.value ?? ''}`,
        file: file?.data?.path,
      }),
    );
    if (response.code !== '1') DvToast.showError(save_failed);
    return response;
  }
}
