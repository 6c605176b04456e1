import { DvToast } from '@/core_kit/DvToast';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { edit, suggest, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { lookUp } from '../lookUp';
import type { AskingPage } from '../Questions';

/** What is made for the customer. */
interface Made {
  productId: string | null | undefined;
  mouldId?: string | null;
}

/** The customer: typed, or one of those who have had the product before. */
export function customerRow(page: AskingPage, made: () => Made, rest: Partial<EditRow> = {}): EditRow {
  const choose = async () => {
    const { please_first_choose_product_hint, no_data } = S.loaded;
    if (!made().productId) return DvToast.showNormal(please_first_choose_product_hint);
    const answer = await lookUp(page, TaskFormApi.listCustomer(made()));
    if (!answer) return;
    const names = (answer.data ?? []).flatMap(({ customerName }) => customerName || []);
    if (!names.length) return DvToast.showNormal(no_data);
    const chosen = await DvDialog.showListDialog(names);
    if (!chosen) return;
    Object.assign(row, { value: chosen.item, touched: true });
    page.update();
  };
  const row = edit(S.loaded.customer, { key: 'customerName', buttons: [{ text: S.loaded.select, onTap: choose }], ...rest });
  return row;
}

/**
 * Proposes the first customer, after another product or mould was chosen: that of the one before has not ordered this. Nobody has asked for
 * one: without it nothing is said.
 */
export function suggestCustomer(page: AskingPage, row: EditRow, made: Made) {
  suggest(row, null);
  const take = (customers: { customerName: string | null }[]) => {
    const first = customers.find(({ customerName }) => customerName);
    suggest(row, first?.customerName ?? null);
    page.update();
  };
  return page.questions.propose(row, TaskFormApi.listCustomer(made), take, { showErrorMsg: false });
}
