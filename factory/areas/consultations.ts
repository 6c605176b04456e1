/*
 * Handles questions about a machine's process: the choices for asking one, the list, the details
 * and the chat page that follows. The list is kept in the store and begins with 28 questions made
 * from the store's own names, people and machines. A new one is put in front of them and can be
 * found by its id at once. Whether a question counts as answered is read from its solution, not
 * kept apart.
 */
import { type Call, get, open, Page, post, refuse } from '../area';
import { day, hour, toMinute } from '../store/Clock';
import type { Machine } from '../store/Machine';
import { materialsOf } from '../store/materials';
import type { Person, Product } from '../store/Plant';
import { kept } from '../store/Store';
import { inLanguage } from '../words';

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
  /**
   * The opening questions take theirs from the names; a submitted one has none, so its status is
   * 0.
   */
  solution?: string;
}

/** The latest first. */
const consultations = kept(({ plants, people, openedAt, names: { questions } }) =>
  Array.from({ length: 28 }, (_, n): Consultation => {
    // Steps through the machines three at a time and wraps round: with 10 machines, n = 4 gives 12
    // % 10 = 2.
    const machine = plants.IMM.machines[(n * 3) % plants.IMM.machines.length]!;
    // A machine without a task gets a product by turns, so that a material is there to name.
    const product = machine.task?.product ?? plants.IMM.products[n % plants.IMM.products.length]!;
    const [content, solution] = questions[n % questions.length]!;
    // Ids fall from 7003 to 6976 as the questions get older. The newest is two hours older than
    // the store's opening, and each further one a day older. The askers are the first four people
    // in turn.
    return {
      id: String(7003 - n),
      no: `ZX${4003 - n}`,
      machine,
      product,
      material: product.material,
      content,
      by: people[n % 4]!,
      at: openedAt - n * day - 2 * hour,
      solution,
    };
  }),
);

const chatOf = ({ origin, params }: Call, { id }: Consultation) =>
  `${origin}/nimbra/wapchat.html?consultation=${id}&language=${params.language}`;

/** What the customer service shows in place of its web chat. */
const chat = (
  title: string,
  greeting: string,
  questions: string,
) => `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body { margin: 0; padding: 16px; font: 15px sans-serif; background: #f5f5f5 } p { width: fit-content; max-width: 80%; padding: 10px 14px; border-radius: 8px; background: #fff }</style>
<p>${greeting}</p><p><a href="?faq">${questions}</a></p>`;

export default [
  get('v1/GET/getMaterialDicInfoList', ({ plant }) => {
    // Products share materials; the map leaves one entry for each name, with the number met last.
    const names = new Map(plant.products.flatMap(materialsOf).map(({ name, no }) => [name, no]));
    return [...names].map(([fullName, code]) => ({ code, fullName }));
  }),
  get('v4/imm/GET/getProductList', ({ plant }) =>
    plant.products.map(({ id, no, name }) => ({ productId: id, productNo: no, productName: name })),
  ),
  get('v1/GET/getProductInfoByMachineId', ({ plant, need }) => {
    const machine = plant.machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');
    const product = machine.task?.product;
    // An idle or unplanned machine answers with empty texts rather than a refusal, so the form can
    // still be filled in.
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
    // The remark accompanies a solution only; while there is none, it stays undefined too.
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
      remark: one.solution && call.store.names.questionNote,
      solution: one.solution,
      h5Url: chatOf(call, one),
    };
  }),
  post('v1/POST/submitManufactureAdvisory', (call) => {
    const { store, plant, params, need, user } = call;
    const all = consultations(store);
    const material = plant.products.flatMap(materialsOf).find(({ no }) => no === need('materialId'));
    need('uploadParam');
    // With the 28 opening questions the first new id is 8000 + 28 = 8028, clear of theirs, and it
    // rises with the length of the list. An unknown machine or material is refused while the
    // object is being built, before the list has changed. An unknown product is let through, as it
    // may be left out.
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
    // The list is not sorted when read, so a new question has to go in at the front to keep the
    // latest first.
    all.unshift(one);
    return { h5Url: chatOf(call, one) };
  }),
  open.get('/nimbra/wapchat.html', (call) => {
    const say = (text: string) => inLanguage(call, text);
    const page = chat(say('在线客服'), say('您好，工艺工程师正在查看您的问题，请稍候。'), say('常见问题'));
    // Goes out as a ready response with its own content type, since it is a page and not data.
    return new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } });
  }),
];
