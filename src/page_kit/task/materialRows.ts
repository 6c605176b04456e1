import { DvToast } from '@/core_kit/DvToast';
import type { ProductColorEntity } from '@/entity/choose/ProductColorEntity';
import type { ProductDetailEntity } from '@/entity/task/TaskFormEntities';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { S } from '@/resources/S';
import { edit, type Key, select, storedChoice, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { choose } from '../form/choose';
import { Following } from '../form/Following';
import type { AskingPage } from '../Questions';

/** As far as a record holds it already. */
interface Material {
  color?: string | null;
  colorId?: string | null;
  spec?: string | null;
  materialNo?: string | null;
  materialName?: string | null;
  tonerNo?: string | null;
  tonerName?: string | null;
  productWeight?: string | null;
  headWeight?: string | null;
  materialQuantity?: string | null;
}
interface Options {
  productId: () => string | null | undefined;
  /** Whose colours are offered, if not the product's own: another product then leaves the colour as it is. */
  colorsOf?: () => string | null | undefined;
  /** Said to whoever wants a colour before there is a product. */
  noProduct?: string;
  /** How many pieces the material is for. */
  pieces: () => number | null;
  record?: Material;
  /** What the rows are sent as, where requests differ. */
  keys?: Partial<typeof usualKeys>;
  /** How the kilograms are written; undefined leaves alone what stands there. */
  write?: (kilograms: number | null) => string | null | undefined;
  /** The server has said what it knows of the product, and the rows show it. */
  onDetail?: (detail: ProductDetailEntity) => unknown;
}
const usualKeys = {
  color: ['colorId', 'productColorName'] as Key,
  spec: 'specificationModel',
  materialNo: 'materialNumber',
  materialName: 'materialName',
  tonerNo: 'tonerNumber',
  tonerName: 'tonerName',
  weight: 'productWeight',
  materialQuantity: 'materialQuantity',
};
const toFourPlaces = (kilograms: number | null) => (kilograms === null ? null : String(Number(kilograms.toFixed(4))));

/** What a product is made of, and how much of it is needed. */
export function materialRows(page: AskingPage, options: Options) {
  const t = S.loaded;
  const {
    productId,
    colorsOf = productId,
    noProduct = t.please_choose_product,
    pieces,
    record = {},
    write = toFourPlaces,
    onDetail,
  } = options;
  const keys = { ...usualKeys, ...options.keys };
  const addColors: ProductColorEntity[] = [];

  const chooseColor = async () => {
    const id = colorsOf();
    if (id) return choose.color(() => ({ productId: id, addColors }))();
    DvToast.showNormal(noProduct);
    return undefined;
  };
  const rows = {
    color: select(t.product_color, chooseColor, {
      key: keys.color,
      value: storedChoice(record.color, record.colorId ?? null),
    }),
    spec: edit(t.type_spec, { key: keys.spec, value: record.spec, clearable: true }),
    materialNo: edit(t.material_no, { key: keys.materialNo, value: record.materialNo, clearable: true }),
    materialName: edit(t.material_name, { key: keys.materialName, value: record.materialName, clearable: true }),
    tonerNo: edit(t.toner_no, { key: keys.tonerNo, value: record.tonerNo, clearable: true }),
    tonerName: edit(t.toner_name, { key: keys.tonerName, value: record.tonerName, clearable: true }),
    weight: edit(t.product_weight, {
      key: keys.weight,
      value: record.productWeight,
      clearable: true,
      unit: 'g',
      input: 'decimal',
      formatter: decimal(),
      onChange: () => weigh(),
    }),
    materialQuantity: edit(t.material_receive_weight_label, {
      key: keys.materialQuantity,
      value: record.materialQuantity,
      unit: 'kg',
      input: 'decimal',
      formatter: decimal(30, 20),
    }),
  };

  const details = new Following(page, {
    rows: () => Object.values(rows).filter((row) => row !== rows.color || !options.colorsOf),
    ask: TaskFormApi.productDetails,
    take(detail) {
      suggest(rows.spec, detail.spec);
      suggest(rows.materialNo, detail.materialNo);
      suggest(rows.materialName, detail.materialName);
      suggest(rows.tonerNo, detail.tonerNo);
      suggest(rows.tonerName, detail.tonerName);
      suggest(rows.weight, detail.weight);
      suggestQuantity();
      onDetail?.(detail);
    },
    first: options.record && productId(),
  });

  function kilograms() {
    const count = pieces();
    const { headWeight } = details.answer ?? record;
    if ((!rows.weight.value && !headWeight) || count === null) return null;
    return (((Number(rows.weight.value) || 0) + (Number(headWeight) || 0)) * count) / 1000;
  }
  /** Reckons what is needed anew, after the user has changed what it follows from. */
  function weigh() {
    rows.materialQuantity.touched = false;
    suggestQuantity();
  }
  function suggestQuantity() {
    const text = write(kilograms());
    if (text !== undefined) suggest(rows.materialQuantity, text);
  }

  /** After each choice of a product. */
  const read = () => details.follow(productId());
  /** The product has gone, and nobody knows yet how the next one is made. */
  const forget = () => void details.follow();
  /** For rows that a record has filled: what stands there of its product stays. */
  const keep = () => {
    for (const row of Object.values(rows)) row.touched = true;
    return read();
  };
  /** Proposes the first of the product's colours. */
  const readColor = () =>
    void page.questions.propose(rows.color, ChooseProductApi.getColorTheProductAssociation(productId()), ({ productColors }) => {
      suggest(rows.color, productColors?.[0] ?? null);
      page.update();
    });
  /** Nobody could say what the product is made of. */
  const hasFailed = () => details.hasFailed;
  return { rows, read, hasFailed, forget, keep, readColor, weigh };
}
