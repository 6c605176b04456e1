/*
 * Shows, adds, changes and deletes the products of a plant. A product's form is kept in
 * product.written once it has been saved; until then usualForm works one out from the catalogue,
 * materials, moulds and routes. recordOf lays the product's own fields over that form, and write()
 * updates both, so the two have to stay in step.
 */
import { type Call, get, post, refuse } from '../area';
import { colorsOf, mouldName, pieceRateOf, productGroups } from '../store/catalogue';
import { formUnits, materialsOf, pigmentOf, weightsOf } from '../store/materials';
import { nextAfter } from '../store/numbers';
import type { PlantType, Product } from '../store/Plant';
import { customsOf, keysOf, namedIn } from '../store/sentForms';
import { inLanguage } from '../words';

const productOf = ({ plant, need }: Call) => plant.products.find(({ id }) => id === need('productId')) ?? refuse('产品不存在');

/** What its form shows of a product that has not been changed yet, beside what all records say of it. */
function usualForm({ plant, type }: Call, product: Product): Record<string, string> {
  const [material] = materialsOf(product);
  const pigment = pigmentOf(product);
  // Whole cycles in an hour, rounded down: a cycle of 32 seconds gives 112, not 112.5.
  const perHour = Math.floor(3600 / product.cycle);
  // Typed by PlantType, so a new type of plant does not compile until it has an entry. Only the
  // entry of the call's type is used, and each mould is written as its id, "#" and the pieces per
  // cycle.
  const ofType: Record<PlantType, object> = {
    IMM: {
      moldIdList: plant.moulds
        .filter((mould) => mould.product === product)
        .map(({ id }) => `${id}#${product.pieces}`)
        .join(),
      standardMolds: String(perHour),
      pieceRate: String(pieceRateOf(product)),
    },
    CNC: { progressWay: '0' },
    ASSEMBLY: {},
  };
  // A piece weight of 100 and a piece rate of 0.05 give a price of 3.00 + 0.30 = "3.30" and a
  // process price of "0.15".
  return {
    productType: '0',
    price: (weightsOf(product).piece * 0.03 + pieceRateOf(product) * 6).toFixed(2),
    processPrice: (pieceRateOf(product) * 3).toFixed(2), // more than whoever does it gets
    spec: product.material,
    packageSpecQty: String(product.perBox),
    packageSpecUnit: product.names.packages.perBox,
    weight: String(weightsOf(product).piece / formUnits[type]),
    headWeight: String(weightsOf(product).sprue),
    tonerId: pigment?.no ?? '',
    tonerName: pigment?.name ?? '',
    materialId: material?.no ?? '',
    tdDocRouteIds: plant.routes
      .filter((route) => route.product === product)
      .map(({ id }) => id)
      .join(),
    remarks: '',
    customs: JSON.stringify([
      { key: 'custom1', name: product.names.fields.partNo, type: '0', value: `KH-${product.no}`, enabled: '1' },
    ]),
    ...ofType[type],
  };
}

function recordOf(call: Call, product: Product) {
  const { plant, type } = call;
  // customs and moldIdList are taken out because they are sent in another shape below. A form
  // without moulds falls back to "", which splits into one empty id that matches no mould, so the
  // list comes out empty.
  const { customs, moldIdList = '', ...form } = product.written ?? usualForm(call, product);
  const colors = colorsOf(product);
  const routes = plant.routes.filter(({ id }) => form.tdDocRouteIds?.split(',').includes(id));
  const moulds = moldIdList.split(',').map((text) => text.split('#'));
  // The form is spread first so that the product's current number, name, colour and material win
  // over older values in it.
  return {
    ...form,
    productNo: product.no,
    productName: product.name,
    cycletime: String(product.cycle),
    groupId: product.groupId,
    groupName: productGroups(type, plant).find(({ id }) => id === product.groupId)?.name ?? inLanguage(call, '全部产品'),
    productColor: product.color,
    productColorId: colors.map(({ id }) => id).join(),
    materialName: product.material,
    tdDocRouteNames: routes.map(({ name }) => name).join(),
    moldIdList: moulds.flatMap(([moldId, output]) => {
      // Moulds that no longer exist are passed over, though their ids remain in the written form.
      const mould = plant.moulds.find(({ id }) => id === moldId);
      return mould ? [{ moldId, output, moldName: mouldName(mould), moldNo: mould.no }] : [];
    }),
    allProductPic: product.pictures.join(),
    customVo: customsOf(customs),
  };
}

/** What is not sent stays as it was; a new product has nothing else. */
function write(call: Call, product: Product) {
  const { need, params, type } = call;
  if (type === 'IMM') need('cycletime');
  if (type === 'CNC') need('progressWay');
  // An empty name marks a new product, which starts from an empty form. One that was never saved
  // before starts from its usual form, so fields that are not sent keep the values the user was
  // shown.
  const before = product.written ?? (product.name ? usualForm(call, product) : {});
  product.written = { ...before, ...namedIn(params, Object.keys(params)) };
  product.no = need('productNo');
  product.name = need('productName');
  product.material = params.materialName ?? product.material;
  product.color = params.productColorName ?? product.color;
  product.cycle = Number(params.cycletime ?? product.cycle);
  // An empty or zero box quantity keeps the old one. Pictures differ: if images is sent, its list
  // replaces the old one, and only leaving it out keeps them.
  product.perBox = Number(params.packageSpecQty) || product.perBox;
  if (params.images !== undefined) product.pictures = keysOf(params.images).split(',').filter(Boolean);
  product.groupId = params.groupId ?? product.groupId;
}

export default [
  get('v4/{imm,cnc,assembly}/GET/productDetails', (call) => recordOf(call, productOf(call))),
  post('v4/{imm,cnc,assembly}/POST/addProducts', (call) => {
    const { products } = call.plant;
    // Ids begin with the first letter of the plant type: I, C or A.
    const id = nextAfter(call.type.charAt(0), products, 'id');
    const product: Product = {
      id,
      type: call.type,
      no: '',
      name: '',
      material: '',
      color: '',
      cycle: 30,
      pieces: 1,
      weight: 0,
      perBox: 1,
      pictures: [],
      groupId: '0',
      parts: [],
      bought: [],
      names: call.store.names,
    };
    // Has to run while the name is still empty, and before the push, so that a refused form adds
    // no product.
    write(call, product);
    products.push(product);
  }),
  post('v4/{imm,cnc,assembly}/POST/updateProductInfo', (call) => write(call, productOf(call))),
  post('v4/{imm,cnc,assembly}/POST/deleteProduct', (call) => {
    const { products, tasks } = call.plant;
    const gone = productOf(call);
    // States are compared as text, so '0', '1' and '2' block the deletion. Tasks at '3' do not,
    // and they go on holding the product object after it has left the list.
    if (tasks.some(({ product, state }) => product === gone && state < '3')) refuse('产品有未完成的任务单，不能删除');
    products.splice(products.indexOf(gone), 1);
  }),
];
