import type { ApiRequest } from '@/network/Api';
import type { AskingPage } from '@/page_kit/LookUps';
import { S } from '@/resources/S';
import { edit, type EditRow, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Part {
  productId: string | null;
  productName: string | null;
  /** How many of it go into one product. */
  qty: string | null;
}

/** What each part of a product has for itself; `key` is what its product is sent as. */
export const partRows = (key: string, { productId, productName, qty }: Part, quantity: EditRow) => ({
  product: select(S.loaded.product_name, null, { key, value: { id: productId, name: productName } }),
  share: edit(S.loaded.bom_num, { value: qty, readOnly: true }),
  quantity,
});

/** Each part is needed as often as the product has it. Both numbers have up to four places after the point; their product is exact. */
export function spread(
  planned: string | null,
  parts: { share: EditRow; quantity: EditRow }[],
  round = (needed: number) => needed,
) {
  for (const { share, quantity } of parts) {
    quantity.value = String(round(Number((Number(planned) * Number(share.value)).toFixed(8))));
  }
}

/**
 * Asks what a planned product is put together from. If nobody can say, it has to be chosen once more: it would else be planned as if it had
 * no parts.
 */
export function readParts<P>(page: AskingPage, product: SelectRow<any>, request: ApiRequest<P[]>, show: (parts: P[]) => unknown) {
  const asked = product.value;
  const answer = page.send(request).then((response) => {
    if (response.code === '1') return { ...response, data: response.data ?? [] };
    if (product.value === asked) product.value = null;
    page.update();
    return response;
  });
  return page.lookUps.ask('parts', answer, show);
}
