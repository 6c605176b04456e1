import { type Call, get, open, Page, post, refuse } from '../area';
import { day, hour, toMinute } from '../store/Clock';
import type { Machine } from '../store/Machine';
import { materialsOf } from '../store/materials';
import type { Person, Product } from '../store/Plant';
import { kept } from '../store/Store';

/** A question about the process of a machine, which the service answers. */
interface Consultation {
  id: string;
  no: string;
  machine: Machine;
  product?: Product;
  material: string;
  content: string;
  by: Person;
  at: number;
  solution?: string;
}

const problems: [content: string, solution?: string][] = [
  ['产品表面有银纹，换料后更明显，请帮忙看看参数'],
  [
    'PA66+GF30 产品表面浮纤，提高模温后仍有，已调整注射速度',
    '模温提高到 95 °C，注射速度分三段，末段降到 30 %，并检查原料干燥时间是否达到 4 小时。',
  ],
  ['产品浇口附近缩水'],
  ['保压结束后产品尺寸偏小，超下限 0.05 mm', '保压压力提高 8 MPa，保压时间延长 1.5 s，冷却时间不变。'],
  ['开模时产品粘定模', '前模温度降低 10 °C，检查拉料杆与脱模斜度。'],
];

/** The latest first. */
const consultations = kept(({ plants, people, clock }) =>
  Array.from({ length: 28 }, (_, n): Consultation => {
    const machine = plants.IMM.machines[(n * 3) % plants.IMM.machines.length]!;
    const product = machine.task?.product ?? plants.IMM.products[n % plants.IMM.products.length]!;
    const [content, solution] = problems[n % problems.length]!;
    return {
      id: String(7003 - n),
      no: `ZX${4003 - n}`,
      machine,
      product,
      material: product.material,
      content,
      by: people[n % 4]!,
      at: clock.now() - n * day - 2 * hour,
      solution,
    };
  }),
);

const chatOf = ({ origin }: Call, { id }: Consultation) => `${origin}/nimbra/wapchat.html?consultation=${id}`;

/** What the customer service shows in place of its web chat. */
const chat = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>在线客服</title>
<style>body { margin: 0; padding: 16px; font: 15px sans-serif; background: #f5f5f5 } p { width: fit-content; max-width: 80%; padding: 10px 14px; border-radius: 8px; background: #fff }</style>
<p>您好，工艺工程师正在查看您的问题，请稍候。</p><p><a href="?faq">常见问题</a></p>`;

export default [
  get('v1/GET/getMaterialDicInfoList', ({ plant }) => {
    const names = new Map(plant.products.flatMap(materialsOf).map(({ name, no }) => [name, no]));
    return [...names].map(([fullName, code]) => ({ code, fullName }));
  }),
  get('v4/imm/GET/getProductList', ({ plant }) =>
    plant.products.map(({ id, no, name }) => ({ productId: id, productNo: no, productName: name })),
  ),
  get('v1/GET/getProductInfoByMachineId', ({ plant, need }) => {
    const machine = plant.machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');
    const product = machine.task?.product;
    return { partId: product?.id ?? '', productName: product?.name ?? '' };
  }),
  get('v1/GET/listManufactureAdvisory', ({ store, need }) => {
    const rows = consultations(store).map(({ id, content, machine, at, solution }) => ({
      id,
      content,
      deviceId: machine.id,
      deviceName: machine.name,
      createTime: toMinute(at),
      status: solution ? '1' : '0',
    }));
    return new Page(rows, need('pageIndex'));
  }),
  get('v1/GET/manufactureAdvisoryDetail', (call) => {
    const one = consultations(call.store).find(({ id }) => id === call.need('id')) ?? refuse('咨询不存在');
    return {
      workOrderNo: one.no,
      status: one.solution ? 1 : 0,
      createUser: one.by.name,
      createTime: toMinute(one.at),
      deviceName: one.machine.name,
      deviceType: one.machine.model,
      materialName: one.material,
      productName: one.product?.name,
      content: one.content,
      remark: one.solution && '已电话回访',
      solution: one.solution,
      h5Url: chatOf(call, one),
    };
  }),
  post('v1/POST/submitManufactureAdvisory', (call) => {
    const { store, plant, params, need, user } = call;
    const all = consultations(store);
    const material = plant.products.flatMap(materialsOf).find(({ no }) => no === need('materialId'));
    need('uploadParam');
    const one: Consultation = {
      id: String(8000 + all.length),
      no: `ZX${5000 + all.length}`,
      machine: plant.machines.find(({ id }) => id === need('deviceId')) ?? refuse('设备不存在'),
      product: plant.products.find(({ id }) => id === params.productId),
      material: material?.name ?? refuse('材料不存在'),
      content: need('content'),
      by: user,
      at: store.clock.now(),
    };
    all.unshift(one);
    return { h5Url: chatOf(call, one) };
  }),
  open.get('/nimbra/wapchat.html', () => new Response(chat, { headers: { 'content-type': 'text/html; charset=utf-8' } })),
];
