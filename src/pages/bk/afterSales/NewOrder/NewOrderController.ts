/*
 * Collects what an order or a complaint needs and sends it to the service. The company comes from
 * the page's argument or is asked for at the start, the machine is looked up by its code, and the
 * chosen contact brings phone and address along. Each of these writes its result into rows that
 * the form shares with the private fields, and on confirming, the values of the rows are joined
 * with the ids that no row shows. The route decides once which of the two the page is, and that
 * changes rows, title and request.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { type ContactEntity, joined, type RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { ServicedMachineEntity } from '@/entity/afterSales/ServicedMachineEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { convert } from '@/network/convert';
import type { Action } from '@/page_kit/action/Action';
import { codeRow } from '@/page_kit/form/codeRow';
import { filled } from '@/page_kit/form/collect';
import { Following } from '@/page_kit/form/Following';
import { FormController } from '@/page_kit/form/FormController';
import { keysOf } from '@/page_kit/form/uploadBy';
import { S } from '@/resources/S';
import { type NewOrderArgs, goRepairLinkPersonPage } from '@/router/AfterSalesRoute';
import { edit, type EditRow, type FormValues, gap, header, radio, select } from '@/ui_kit/DvForm/DvFormEntity';
import { customerRows } from '../customerRows';
import { partnerPictures } from '../partnerPictures';

/** Only marked as required: it is known, or the service finds it out. */
const known = { readOnly: true, required: true, missing: '' };

/** Asks the service for a repair, a commissioning or a maintenance; or, as a part of the page for feedback, complains. */
export class NewOrderController extends FormController<Partial<NewOrderArgs>> {
  /**
   * Stands first because the initialisers below read it while the controller is being made.
   */
  private readonly isComplaint = this.route.name.startsWith('/RepairFeedbackPage');
  private readonly kinds = [
    { id: '0', name: S.loaded.fix_label },
    { id: '1', name: S.loaded.bk_debug },
    { id: '2', name: S.loaded.maintenance_label },
  ];
  /**
   * A complaint is sent as '4', which is none of the kinds on offer, so the row is hidden. An
   * order starts with the type it was opened with, or with '0'.
   */
  private readonly kind = radio(S.loaded.bk_repair_type, this.kinds, {
    key: 'caseType',
    value: this.isComplaint ? '4' : (this.getArgOrParams('type') ?? '0'),
    hidden: this.isComplaint,
  });

  private company?: RepairUserEntity;
  /** The service only wants it of a company that the page itself has asked for. */
  private salesOrgID?: string | null;
  /**
   * The address goes under another key in a complaint than in an order; the other keys are the
   * same for both.
   */
  private readonly customer = {
    company: edit(S.loaded.bk_company, { ...known, key: 'corporateName' }),
    registeredAddress: edit(S.loaded.bk_register_address, { ...known, key: this.isComplaint ? 'address' : 'registeredAddress' }),
    salesOrganization: edit(S.loaded.bk_sales_organization, { ...known, key: 'salesName' }),
    serviceOrganization: edit(S.loaded.bk_service_organization, { ...known, key: 'serviceName' }),
  };

  private readonly machine: Following<ServicedMachineEntity> = new Following(this, {
    rows: () => [this.model, this.agency],
    // The service may answer that it knows nothing of the machine.
    ask: (code) =>
      convert(AfterSalesApi.deviceScanInfo(code), (response) =>
        response.code === '1' && !response.data ? { ...response, data: ServicedMachineEntity.read({}) } : response,
      ),
    // Model and agency are overwritten even with empty values, so that nothing of the machine
    // before stays. The code is replaced just when the answer brings a number: if 'A1' was scanned
    // and 'B7' comes back, the row says 'B7', and following that code asks nothing again.
    take: ({ machineNumber, machineModel, serviceAgenciesName, companyId }) => {
      if (machineNumber) this.code.value = machineNumber;
      this.model.value = machineModel;
      this.agency.value = serviceAgenciesName;
      // A hint that stops nothing: for a machine of company 'c2' while 'c1' is asking, the toast
      // appears and the order can still be sent. If either company is unknown at this moment there
      // is no comparison, and it is not made up for later.
      const isOthers = companyId && this.company && companyId !== this.company.companyId;
      if (isOthers && !this.isComplaint) DvToast.showNormal(S.loaded.bk_company_inconsistent);
    },
  });
  private readonly code = codeRow(this, S.loaded.bk_device_code, {
    required: true,
    missing: S.loaded.repair_scan_edit_msg,
    hint: S.loaded.repair_code_msg,
    clearable: true,
    // The service may know the machine by another code than the one that was scanned, which then stands here.
    follow: (code) => (code && code === this.machine.answer?.machineNumber ? undefined : this.machine.follow(code)),
  });
  /**
   * A function, as the answer changes with each lookup: the two rows stay hidden until a machine
   * with an id is found.
   */
  private readonly ofMachine = { readOnly: true, hidden: () => !this.machine.answer?.machineId };
  private readonly model = edit(S.loaded.bk_device_model, { ...this.ofMachine, key: 'machineModel' });
  private readonly agency = edit(S.loaded.bk_service_organization, this.ofMachine);

  /**
   * Phone and address start out locked and are filled by choosing a contact, which is why their
   * message asks for a contact, not for a number or an address.
   */
  private readonly ofContact = { readOnly: true, required: true, missing: S.loaded.repair_chose_user };
  private readonly contact = select<ContactEntity>(S.loaded.bk_site_contacts, () => goRepairLinkPersonPage(), {
    required: true,
    missing: S.loaded.repair_chose_user,
    // Takes the first address of the contact. If there is none, fill gets undefined and, in an
    // order, opens the row for typing.
    onChange: (contact) => {
      const [address] = contact!.addresses;
      this.fill(this.phone, contact!.phone);
      this.fill(this.address, address && joined(address, ['country', 'province', 'city', 'district', 'address']));
    },
  });
  private readonly phone = edit(S.loaded.bk_site_contact_phone, {
    ...this.ofContact,
    key: 'OtherTel',
    hidden: this.isComplaint,
  });
  private readonly address = edit(S.loaded.bk_repair_address, {
    ...this.ofContact,
    key: this.isComplaint ? undefined : 'repairAddress',
  });
  /** What the service does not know of the contact, the user says himself; a complaint does without. */
  private fill(row: EditRow, known: string | null | undefined) {
    const { isComplaint } = this;
    // For a contact without a phone, an order gets an empty row that can be edited and no longer
    // asks for a contact; a complaint gets an empty row that stays locked, with an empty message.
    // A known value is locked in both.
    Object.assign(row, { value: known || null, readOnly: Boolean(known) || isComplaint, missing: isComplaint ? '' : undefined });
  }
  private readonly pictures = partnerPictures(S.loaded.bk_attachment);

  /**
   * Has to come after the rows it gathers. They are the same objects as in the fields above, so a
   * value written there is the one that shows here.
   */
  readonly form = {
    kind: this.kind,
    ...customerRows(this, this.isComplaint ? S.loaded.bk_detail : S.loaded.bk_detail_info, this.customer),
    deviceHead: header(S.loaded.bk_device_info),
    code: this.code,
    model: this.model,
    agency: this.agency,
    contactHead: header(S.loaded.bk_contacts),
    contact: this.contact,
    phone: this.phone,
    address: this.address,
    fault: edit(S.loaded.fix_fault_obj, {
      key: 'faultDescription',
      required: true,
      missing: S.loaded.repair_remark,
      multiline: true,
    }),
    gap: gap(),
    pictures: this.pictures,
  };
  readonly actions: Action[] = [{ text: S.loaded.confirm, closes: true, run: () => this.submit((values) => this.file(values)) }];

  /** The page around a complaint has one. */
  get title() {
    // Read anew each time, so it follows the chosen kind. A type that is not on the list gets the
    // name of the first kind.
    return this.isComplaint ? '' : (this.kinds.find(({ id }) => id === this.kind.value) ?? this.kinds[0]!).name;
  }

  override onInit() {
    // The home page hands no company over for a repair, so that case always takes the second way.
    const company = this.getArg('company');
    if (company) this.show(company);
    else void this.readCompany();
  }
  private readCompany() {
    // Takes the first company of the answer. With an empty list the customer rows stay blank and
    // no sales organisation is sent.
    return this.questions.propose('company', AfterSalesApi.getAccountInfo(AccountUtils.getPhone()), ([company]) => {
      this.salesOrgID = company?.salesOrgId;
      if (company) this.show(company);
    });
  }
  private show(company: RepairUserEntity) {
    const { customer } = this;
    // Kept beside the rows because the machine lookup compares company ids, which no row holds.
    this.company = company;
    customer.company.value = company.corporateName;
    customer.registeredAddress.value = company.address;
    customer.salesOrganization.value = company.salesName;
    customer.serviceOrganization.value = company.serviceName;
    this.update();
  }

  private file(values: FormValues) {
    const machine = this.machine.answer;
    const contactID = this.contact.value?.id;
    const paths = keysOf(this.pictures.value).map((path) => ({ path }));
    // The order of the keys matters, as later ones win: a corporateName among the form's values
    // replaces the machine's account, while the ids below replace whatever the form has under
    // their names. The status is sent in Chinese, whatever the language of the app.
    const all = {
      caseStatus: '未派工',
      caseSource: '8',
      accId: machine?.companyId,
      ...(this.isComplaint
        ? { phone: AccountUtils.getPhone() }
        : { salesOrgID: this.salesOrgID, corporateName: machine?.account, CustomerService: machine?.customerService }),
      ...filled(values),
      // Of a machine that could not be looked up, the service is told the code.
      machineID: machine ? machine.machineId : this.code.value,
      serviceAgenciesID: machine?.serviceAgenciesId,
      contactID,
      caseCreateConId: contactID,
      wdfwqdz: paths.length ? paths : null,
    };
    return this.send(this.isComplaint ? AfterSalesApi.bkFeedbackInfoComplain(all) : AfterSalesApi.caseSubmit(all));
  }
}
