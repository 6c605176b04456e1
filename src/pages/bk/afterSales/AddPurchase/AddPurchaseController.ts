/*
 * Asks what spare parts would cost on behalf of the user's company. The company is looked up by
 * the user's phone number when the page opens, and the form is built only after that, since its
 * first rows show the company's name and address. On submitting, ask joins the form's values with
 * the company's id and name and turns each group of part fields into a plain record.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { ContactEntity, RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { keysOf } from '@/page_kit/form/uploadBy';
import { S } from '@/resources/S';
import { goRepairLinkPersonPage } from '@/router/AfterSalesRoute';
import { edit, type FormValues, gap, groups, header, number, select } from '@/ui_kit/DvForm/DvFormEntity';
import { bringAhead, partnerPictures } from '../partnerPictures';

const newPart = () => ({
  description: edit(S.loaded.bk_parts_detail_label, { required: true, missing: S.loaded.bk_detail_not_empty_label }),
  quantity: number(S.loaded.material_info_num, { max: 999_999_999 }),
  pictures: partnerPictures(S.loaded.picture, { onChange: bringAhead }),
});
/** What the page knows already. */
const known = (title: string, value: string | null) => edit(title, { value, readOnly: true });

function formOf(company: RepairUserEntity) {
  // Made before the rows below because the contact's onChange writes into it. The row is
  // read-only, so the number follows the chosen contact.
  const phone = edit(S.loaded.contact_phone_add, { key: 'contactTelphone', readOnly: true });
  const partsHead = header('', { required: true });
  const count = (all: object[]) => (partsHead.title = `${S.loaded.bk_parts_detail_label}  ${S.loaded.bk_num_label(all.length)}`);
  // The heading needs a title before the list first changes, so it starts with a count of 0.
  count([]);
  return {
    companyHead: header(S.loaded.bk_base_info_label),
    company: known(S.loaded.bk_business_name_label, company.corporateName),
    address: known(S.loaded.bk_business_address_label, company.address),
    detailAddress: known(S.loaded.detail_address, company.address),
    contact: select<ContactEntity>(S.loaded.bk_contact_user, () => goRepairLinkPersonPage(S.loaded.repair_choose_list_label), {
      key: ['contactID', 'contactPerson'],
      required: true,
      onChange: (contact) => (phone.value = contact!.phone),
    }),
    phone,
    gap: gap(),
    need: edit(S.loaded.bk_parts_need_label, {
      key: 'faultDescription',
      required: true,
      hint: S.loaded.bk_input_parts_need_label,
      maxLength: 200,
      multiline: true,
    }),
    partsHead,
    parts: groups<ReturnType<typeof newPart>>(S.loaded.bk_parts_label, [], {
      make: newPart,
      // Refuses a form with no parts at all; the rules for a single part stand in newPart.
      check: (all) => !all.length && S.loaded.bk_detail_not_empty_label,
      onChange: count,
    }),
  };
}

/** Asks what spare parts would cost. */
export class AddPurchaseController extends FormController {
  readonly title = S.loaded.bk_add_buy_label;
  form?: ReturnType<typeof formOf>;
  private company?: RepairUserEntity;
  readonly actions: Action[] = [
    { text: S.loaded.renovate_submit, closes: true, run: () => this.submit((values) => this.ask(values)) },
  ];

  override onInit() {
    void this.read();
  }
  private async read() {
    const companies = await this.load(AfterSalesApi.getAccountInfo(AccountUtils.getPhone()));
    // Without an answer neither the form nor the message below is set. An empty array does get
    // past this line and ends in the request to certify.
    if (!companies) return;
    // Only the first company is used; an empty array leaves the field undefined.
    [this.company] = companies;
    if (this.company) this.form = formOf(this.company);
    else this.loadFailure = S.loaded.bk_please_certification;
    // The form or the failure is set after an await, long after onInit has returned, so the page
    // has to be told to draw again.
    this.update();
  }

  private ask(values: FormValues) {
    // The company and the form are set together in read, so a form that could be filled in means
    // that both assertions hold.
    const { companyId, corporateName } = this.company!;
    // The parts row was given no key, so its groups are read from the form itself and not from
    // values.
    const wdfwqdz = this.form!.parts.value.map(({ description, quantity, pictures }) => {
      const fileList = keysOf(pictures.value).map((path) => ({ path }));
      // Spreading a length of 0 adds nothing, so a part without pictures has no fileList at all,
      // while two pictures give a list of two objects with a path each. The quantity goes out as
      // text, 12 as '12'.
      return { description: description.value, num: String(quantity.value), ...(fileList.length && { fileList }) };
    });
    return this.send(
      AfterSalesApi.partsPurchaseSubmit({
        caseStatus: '未派工',
        caseSource: '8',
        phone: AccountUtils.getPhone(),
        ...filled({ accId: companyId, client: corporateName, ...values }),
        wdfwqdz,
      }),
    );
  }
}
