/*
 * Loads the quotation of one purchase, shows it as rows to read, and sends the user's answer to
 * it. The form stays undefined until the quotation has come, and is then built once from it. Both
 * answers go through the same request: '0' agrees, while '1' declines and carries the reason that
 * was typed in.
 */
import type { QuotationEntity } from '@/entity/afterSales/PurchaseEntities';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, header, own, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { Conditions } from './Conditions';
import { Costs } from './Costs';

/** What spare parts would cost: the user agrees, or says why not. */
export class QuotationController extends FormController<{ purchaseId: string | null }> {
  readonly title = S.loaded.repair_buy_detail;
  private readonly purchaseId = this.getArgOrParams('purchaseId') ?? '';
  form?: Rows;
  readonly actions: Action[] = [
    { text: S.loaded.repair_no_agree, color: 'lineGrey', closes: true, run: () => this.disagree() },
    {
      text: S.loaded.repair_agree,
      closes: true,
      // No reason goes along with '0'; declining passes one as the third argument.
      run: () => this.send(AfterSalesApi.quotationEnsure(this.purchaseId, '0')),
    },
  ];

  override onInit() {
    void this.read();
  }
  private async read() {
    const quotation = await this.load(AfterSalesApi.quotationDetail(this.purchaseId));
    // Without a quotation the form stays undefined, and there is nothing new to draw.
    if (!quotation) return;
    this.form = this.rowsOf(quotation);
    // The form is a plain field, so setting it draws nothing by itself.
    this.update();
  }

  /**
   * Costs and conditions take the whole quotation, as they draw themselves; the other rows each
   * take one value.
   */
  private rowsOf(quotation: QuotationEntity): Rows {
    const t = S.loaded;
    return {
      baseHead: header(t.fix_base_info),
      processNo: detail(t.repair_buy_process_no, quotation.processNo),
      date: detail(t.date, quotation.date),
      company: detail(t.bk_business_name_label, quotation.customerName),
      address: detail(t.bk_business_address_label, quotation.customerAddress),
      contact: detail(t.bk_contact_user, quotation.contactName),
      phone: detail(t.contact_phone_add, quotation.contactPhone),
      offerHead: header(t.repair_buy_info),
      offeror: detail(t.bk_repair_offeror, quotation.offeror),
      offerorPhone: detail(t.bk_repair_offeror_phone, quotation.offerorPhone),
      offerorEmail: detail(t.bk_repair_offeror_email, quotation.offerorEmail),
      quotationNo: detail(t.bk_repair_offer_num, quotation.quotationNo),
      total: detail(t.bk_repair_total_price, quotation.total),
      costsHead: header(t.repair_buy_info_detail),
      costs: own(() => <Costs of={quotation} />),
      conditionsHead: header(t.repair_buy_note),
      conditions: own(() => <Conditions of={quotation} />),
    };
  }

  /**
   * Nothing is sent before sendText hands over a reason, because the request is made inside its
   * callback.
   */
  private disagree() {
    const title = S.loaded.bk_repair_buy_not_agree_reason;
    const emptyHint = S.loaded.public_input_hint(title);
    return sendText(title, { multiline: true, emptyHint }, (reason) =>
      this.send(AfterSalesApi.quotationEnsure(this.purchaseId, '1', reason)),
    );
  }
}
