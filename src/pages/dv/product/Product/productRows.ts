/*
 * Builds the rows of the product form to suit the plant's system type, and hands them with the
 * record to `fill` at the end. The type decides which rows exist at all: spreading `false` into
 * the object adds nothing, so a row that does not fit is absent rather than hidden. Plain fields
 * go by their key, while choices, tags and the kind of product bring a `send` of their own that
 * shapes what they hand in. The shots are built before the other rows because the cycle's row
 * writes into them when it is edited.
 */
import assembledPart from 'assets/images/common/assembledPart.svg';
import metalPart from 'assets/images/common/metalPart.svg';
import plasticPart from 'assets/images/common/plasticPart.svg';
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ProductRecordEntity } from '@/entity/product/ProductRecordEntity';
import { exactly, one } from '@/page_kit/amount/decimals';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose } from '@/page_kit/form/choose';
import { fill } from '@/page_kit/form/fill';
import { tagsRow } from '@/page_kit/form/tagsRow';
import { S } from '@/resources/S';
import type { ChosenMold } from '@/router/ChooseRoute';
import { goClassManagePage, goSelectMoldListPage } from '@/router/MouldRoute';
import { edit, gap, pictures, radio, type RadioRow, select } from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { packingRow } from './packingRow';

/**
 * The record type demands a picture for each system type, so a new type does not compile until it
 * has one.
 */
const noPictures: Record<SystemType, string> = { IMM: plasticPart, CNC: metalPart, ASSEMBLY: assembledPart };

/**
 * Without an argument `after` reaches `decimal` as undefined, as for prices and weights; the cycle
 * passes 1 and the wage 6.
 */
const number = (after?: number) => ({ input: 'decimal', formatter: decimal(9, after) }) as const;
const count = { input: 'numeric', formatter: TextInputFormatUtils.numbers } as const;

/** What the server calls by its place. */
const numbered = (names: string[]) => names.map((name, id) => ({ id: String(id), name }));

/**
 * Leaves out two fields so that `chosen` cannot be called with their names.
 */
type Texts = Omit<ProductRecordEntity, 'moulds' | 'customVo'>;

/** A mould that makes the product, as its tag calls it. */
function mouldTag({ id, name, no, output }: Partial<ChosenMold>) {
  // An empty output counts as one piece, just as a missing one does: name Lid, number M7 and no
  // output give "Lid | M7 (1)". The space before the bracket does not break, so the count stays
  // with the number.
  const pieces = output || '1';
  return { id, pieces, name: `${name ?? ''} | ${no ?? ''}\u00a0(${pieces})` };
}

/** All that the plant writes down of a product: one of its archive, or a new one. */
export function productRows(page: DvPageController, product?: ProductRecordEntity) {
  const t = S.loaded;
  const type = AccountUtils.getSystemType();
  const [isMoulded, isCut] = [type === 'IMM', type === 'CNC'];
  const price = { ...number(), unit: t.price_unit };
  const grams = { ...number(), unit: 'g' };
  // The ids are the places in this array, '0' and '1', and go to the server as `progressWay`.
  // Another order here would change what is stored.
  const ways = numbered([t.material_info_num, t.duration]);
  /** What the product has, though the record may not say both of it. */
  const chosen = (id: keyof Texts, name: keyof Texts) => (product ? { id: product[id], name: product[name] } : null);

  const shots = edit(t.modulus, { key: 'standardMolds', ...count, unit: t.mold_hour });
  const suggestShots = (cycle: string | null) => {
    // The hour is scaled by `one` to match the scaled cycle, and bigint division drops the
    // remainder: 7 seconds give 3600 / 7 = 514 shots. A cycle of zero is falsy and leaves the
    // shots as they are; dividing by it would throw.
    const seconds = exactly(cycle);
    if (seconds) shots.value = String((3600n * one) / seconds);
  };
  // A new product starts as '0'. A stored one shows '1' unless its type is exactly '0', so null
  // shows as '1' too.
  const kind: RadioRow = radio(t.product_type, numbered([t.product, t.son_product]), {
    value: product && product.productType !== '0' ? '1' : '0',
    // A record that says neither shows as a part, and does not become one by that.
    send: (productType) => ({ productType: product && !kind.touched ? product.productType : productType }),
  });
  const moulds = tagsRow(page, t.correlation_mold, {
    value: (product?.moulds ?? []).map(mouldTag),
    add: async (all) => {
      const mould = await goSelectMoldListPage();
      // Leaving the list without a mould, or picking one that already has a tag, yields undefined,
      // so no id is tagged twice.
      return mould && !all.some(({ id }) => id === mould.id) ? mouldTag(mould) : undefined;
    },
    // Mould 12 with 2 pieces and mould 15 with 1 become "12#2,15#1". Without moulds the joined
    // text is empty and null is sent instead.
    send: (all) => ({ moldIdList: all.map(({ id, pieces }) => `${id}#${pieces}`).join() || null }),
  });

  const rows = {
    pictures: pictures(t.public_upload, 'MoldManage', {
      key: 'images',
      headPicture: noPictures[type],
      value: BoxUploadUtil.stored(product?.allProductPic),
    }),
    no: edit(t.product_no, { key: 'productNo', required: true }),
    name: edit(t.product_name, { key: 'productName', required: true }),
    ...(isMoulded && {
      cycle: edit(t.standard_cycle, { key: 'cycletime', required: true, ...number(1), unit: t.seconds, onChange: suggestShots }),
    }),
    ...(isCut && {
      progress: select(t.production_schedule, choose.entry(ways), {
        required: true,
        value: ways[product?.progressWay === '1' ? 1 : 0],
        send: (way) => ({ progressWay: way?.id }),
      }),
    }),
    gap: gap(),
    ...(!isMoulded && {
      route: select(t.process_route, choose.routes(), {
        value: chosen('tdDocRouteIds', 'tdDocRouteNames'),
        send: (routes) => ({ tdDocRouteIds: routes?.id }),
      }),
    }),
    ...(isCut && { kind }),
    group: select(t.product_class, () => goClassManagePage('product'), {
      value: chosen('groupId', 'groupName') ?? { id: '0', name: t.all_product },
      // The group '0' above stands in only for a new product, since `chosen` gives null only when
      // there is no record.
      send: (group) => ({ groupId: group?.id }),
    }),
    ...(isMoulded && { moulds, kind }),
    color: select(t.product_color, choose.colors(), {
      value: chosen('productColorId', 'productColor'),
      send: (colors) => ({ productColorName: colors?.name }), // the server does not know the new ones yet
    }),
    ...(isMoulded && { shots }),
    price: edit(t.product_price, { key: 'price', ...price }),
    fee: edit(t.process_price, { key: 'processPrice', ...price }),
    ...(isMoulded && {
      wage: edit(t.pieceRate, { key: 'pieceRate', ...number(6), unit: t.price_unit, readOnly: Boolean(product?.tourPieceWage) }),
    }),
    spec: edit(t.type_spec, { key: 'spec' }),
    packing: packingRow(page, product, isMoulded ? count : {}),
    weight: edit(t.product_weight, { key: 'weight', ...grams, unit: isCut ? 'kg' : 'g' }),
    ...(isMoulded && { headWeight: edit(t.head_weight, { key: 'headWeight', ...grams }) }),
    ...((isMoulded || isCut) && {
      materialNo: edit(t.material_no, { key: 'materialId' }),
      materialName: edit(t.material_name, { key: 'materialName' }),
    }),
    ...(isMoulded && {
      tonerNo: edit(t.toner_no, { key: 'tonerId' }),
      tonerName: edit(t.toner_name, { key: 'tonerName' }),
    }),
    note: edit(t.remarks, { key: 'remarks', multiline: true }),
  };
  // A `tourPieceWage` goes before the product's own `pieceRate`. The same field makes the wage's
  // row read-only, so a wage from there is shown but not edited. For a new product the spread adds
  // nothing and the wage is undefined.
  return fill(rows, { ...product, pieceRate: product?.tourPieceWage || product?.pieceRate });
}
