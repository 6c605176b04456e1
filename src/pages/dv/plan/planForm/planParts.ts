import { neededOf } from '@/page_kit/task/piecesRow';
import { S } from '@/resources/S';
import { edit, type EditRow, select } from '@/ui_kit/DvForm/DvFormEntity';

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

/** Each part is needed as often as the product has it. */
export function spread(
  planned: string | null,
  parts: { share: EditRow; quantity: EditRow }[],
  round = (needed: number) => needed,
) {
  for (const { share, quantity } of parts) {
    quantity.value = String(round(neededOf(planned, share.value)));
  }
}
