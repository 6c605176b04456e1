/*
 * Prints the terms of a quotation as paragraphs: fixed sentences from the resources, some of them
 * completed with a value of the offer. The order in the code is the order on the page, and the
 * nested blocks set groups of lines apart.
 */
import type { QuotationEntity } from '@/entity/afterSales/PurchaseEntities';
import { S } from '@/resources/S';
import style from './Conditions.module.css';

/** How long the offer holds, and how it is paid. */
export function Conditions({ of: quotation }: { of: QuotationEntity }) {
  const t = S.loaded;
  // Each of these may be missing; its line then keeps the caption with nothing after it.
  const { expiration, payment, sellerName, bank, bankAccount, invoiceAddress } = quotation;
  // The index will do as a key, since the number and order of the lines never change.
  const lines = (all: string[]) => all.map((line, i) => <p key={i}>{line}</p>);
  return (
    <div class={style.conditions}>
      {lines([
        t.bk_repair_buy_way,
        t.bk_repair_buy_expiration + (expiration ?? ''),
        t.bk_repair_buy_nature_of_payment + (payment ?? ''),
        t.bk_repair_buy_check_effect,
        t.bk_repair_buy_invoice,
      ])}
      <div>{lines([t.bk_repair_buy_invoice_one, t.bk_repair_buy_invoice_two])}</div>
      {lines([t.bk_repair_buy_delivery_time])}
      <div>
        {lines([
          t.bk_repair_buy_consult,
          t.bk_repair_buy_remittance_information,
          t.bk_repair_buy_name + (sellerName ?? ''),
          t.bk_repair_buy_bank + (bank ?? ''),
          t.bk_repair_buy_account + (bankAccount ?? ''),
          t.bk_repair_buy_account + (invoiceAddress ?? ''),
          t.bk_repair_buy_explain,
          t.bk_repair_buy_explain_content,
        ])}
      </div>
    </div>
  );
}
