import type { ProductDetailEntity } from '@/entity/task/TaskFormEntities';
import type { AskingPage } from '@/page_kit/Questions';
import { customerRow } from '@/page_kit/task/customerRow';
import { materialRows } from '@/page_kit/task/materialRows';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { S } from '@/resources/S';
import { choiceOf, clear, edit, type Key, suggest, switcher } from '@/ui_kit/DvForm/DvFormEntity';

interface Options {
  /** What the rows are sent as: a new plan calls some of them by other names. */
  keys: Record<'end' | 'order' | 'materialNo' | 'tonerNo' | 'tonerName', string> & { color: Key };
  /** What is planned, and how much of it. */
  productId: () => string | null | undefined;
  quantity: () => string | null;
  /** What the material is for, where it is not the plan's product as a whole. */
  made?: { productId: () => string | null | undefined; quantity: () => string | null };
  /** The server has said what it knows of the product. */
  onDetail?: (detail: ProductDetailEntity) => unknown;
}

/** In kilograms; of nothing, nothing is proposed. */
const toTwoPlaces = (kilograms: number | null) => (kilograms ? kilograms.toFixed(2) : undefined);

/** What is said of a plan beside its product and quantity: when it is made, for whom and of what. */
export function planRows(page: AskingPage, { keys, productId, quantity, made = { productId, quantity }, onDetail }: Options) {
  const times = taskTimes(page, {
    start: { title: S.loaded.plan_start_time, key: 'planStartDate' },
    end: { title: S.loaded.plan_finish_time, key: keys.end },
    reckonedFrom: () => (productId() && quantity() ? { partId: productId(), qty: quantity() } : undefined),
    alwaysReckons: true,
    followsStart: true,
  });
  const material = materialRows(page, {
    keys,
    productId: made.productId,
    colorsOf: productId,
    noProduct: S.loaded.please_first_choose_product_hint,
    pieces: () => Number(made.quantity()),
    write: toTwoPlaces,
    onDetail(detail) {
      takeColor(detail);
      onDetail?.(detail);
    },
  });
  const { color } = material.rows;
  /** The product of which the colour is one. */
  let colored: string | null | undefined;
  /** Of several colours, the user has to choose one. */
  const takeColor = ({ productColor, productColorId }: ProductDetailEntity) => {
    const areSeveral = [productColor, productColorId].some((all) => all?.includes(','));
    if (productColor && productColorId) suggest(color, areSeveral ? null : choiceOf(productColor, productColorId));
  };
  return {
    rows: {
      start: times.start,
      end: times.end,
      urgent: switcher(S.loaded.is_purge_label, { key: 'urgent' }),
      order: edit(S.loaded.order_number, { key: keys.order }),
      customer: customerRow(page, () => ({ productId: productId() })),
      ...material.rows,
      note: edit(S.loaded.plan_note_label, { key: 'remarks', multiline: true }),
    },
    readEnd: times.readEnd,
    weigh: material.weigh,
    keepMaterial: material.keep,
    /** After another product was chosen, or another part of it shows: fills in what that is made of. */
    readMaterial() {
      if (productId() !== colored) clear(color);
      colored = productId();
      color.touched = false; // a part may have one of its own
      void material.read();
    },
  };
}
