/*
 * Answers the product, colour and route pickers. Where a choice is already made, a mould or a
 * product, the lists are split or marked by what belongs to it. The lists of products share one
 * row builder, and the mould is found from the request's moldId in one place.
 */
import { type Call, get } from '../area';
import { colorEntries, colorsOf, productGroups } from '../store/catalogue';
import type { Product } from '../store/Plant';
import { namesIn } from '../words';

/**
 * The first picture stands for the product and is undefined if there are none; spec repeats the
 * material.
 */
const productRow = ({ id, no, name, material, pictures }: Product) => ({
  productId: id,
  productNo: no,
  productName: name,
  picUrl: pictures[0],
  allProductPic: pictures.join(),
  materialName: material,
  spec: material,
});
const colorRow = ({ id, name }: ReturnType<typeof colorsOf>[number]) => ({ colorId: id, colorName: name });
/**
 * Undefined without a moldId or with an unknown one; the callers then go on as if no mould were
 * chosen.
 */
const mouldOf = ({ plant, params }: Call) => plant.moulds.find(({ id }) => id === params.moldId);

export default [
  get('v4/imm/GET/getProductListChoose', (call) => {
    const made = mouldOf(call)?.product;
    return {
      relativeData: made ? [productRow(made)] : [],
      otherData: call.plant.products.filter((product) => product !== made).map(productRow),
    };
  }),
  get('v4/{imm,cnc,assembly}/GET/getProductList', ({ plant }) => plant.products.map(productRow)),

  get('v4/{imm,cnc,assembly}/GET/getProductGroupList', ({ plant, type }) =>
    productGroups(type, plant).map(({ id, name }) => ({ id, groupName: name })),
  ),
  get('v4/{imm,cnc,assembly}/GET/getProductListByGroupId', (call) => {
    const made = mouldOf(call)?.product;
    // A mould goes before the group: its one product is the whole answer, and groupId is not asked
    // for.
    if (made) return [productRow(made)];
    // An unknown group yields undefined, not an empty list.
    return productGroups(call.type, call.plant)
      .find(({ id }) => id === call.need('groupId'))
      ?.products.map(productRow);
  }),

  get('v4/{imm,cnc,assembly}/GET/getColorTheProductAssociation', ({ plant, params }) => {
    const product = plant.products.find(({ id }) => id === params.productId);
    // An unknown product has no colours of its own, so every colour of the plant appears among the
    // others.
    const own = product ? colorsOf(product) : [];
    return {
      productColors: own.map(colorRow),
      otherColors: colorEntries(plant)
        .filter(({ id }) => !own.some((color) => color.id === id))
        .map(colorRow),
    };
  }),

  // Injection-moulding plants ask the assembly path.
  get('nimbra_cnc_info_manage/v2/{cnc,assembly}/GET/getTddocRouteList', (call) =>
    call.plant.routes.map(({ id, name, product, workCentres }, n) => ({
      tdDocRouteId: id,
      tdDocRouteNo: `GY-${n + 1}`,
      tdDocRouteName: name,
      procedureNames: namesIn(
        call,
        workCentres.flatMap(({ procedures }) => procedures),
      ),
      productRelSign: product.id === call.params.productId ? 1 : 0,
    })),
  ),
];
