import { type Call, get } from '../area';
import { day } from '../store/Clock';
import { dice } from '../store/dice';
import type { Product } from '../store/Plant';

/** What somebody has made on one machine in a day. */
interface Work {
  product: Product;
  machine: string;
  quantity: number;
}

/** What he gets for it. */
const payFor = ({ product, quantity }: Work) => quantity * Number(product.written?.pieceRate || 0.035);
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** On most days before today he has worked on some machines; and what is reported of him counts. */
function workOf({ plant, store }: Call, userId: string, begin: number): Work[] {
  const { whole, pick } = dice(userId, Math.round((begin - store.clock.firstDay) / day));
  const usual = Array.from({ length: begin < store.clock.today ? whole(0, 3) : 0 }, () => ({
    product: pick(plant.products),
    machine: pick(plant.machines).name,
    quantity: whole(8, 40) * 55,
  }));
  const { ledger } = plant;
  const reported = ledger
    .in(ledger.reports, { from: begin, to: begin + day })
    .filter(({ personIds }) => personIds.split(',').includes(userId))
    .map(({ task, good }) => ({ product: task.product, machine: task.machine.name, quantity: good }));
  return [...usual, ...reported];
}

const beginOf = (text: string) => new Date(`${text}T00:00`).getTime();
const ofWages = (operation: string) => `{v1,nimbra_cnc_produce_task/v1/assembly}/GET/pieceWage/${operation}`;

export default [
  get(ofWages('showPersonalSalaryStatistic'), (call) => {
    const { need } = call;
    const [first, last] = [beginOf(need('startDate')), Math.min(beginOf(need('endDate')), call.store.clock.today)];
    const days = Array.from({ length: Math.round((last - first) / day) + 1 }, (_, n) =>
      new Date(first).setDate(new Date(first).getDate() + n),
    );
    return {
      rows: days.map((begin) => {
        const work = workOf(call, need('userId'), begin);
        return {
          statisticDate: begin,
          piecePay: sum(work.map(payFor)),
          standardNum: sum(work.map(({ quantity }) => quantity)),
          defectsNum: 0,
        };
      }),
    };
  }),
  get(ofWages('showProductStatisticData'), (call) =>
    workOf(call, call.need('userId'), beginOf(call.need('workTime'))).map((work) => ({
      piecePay: payFor(work),
      standardNum: work.quantity,
      deviceName: work.machine,
      productCode: work.product.no,
      productName: work.product.name,
    })),
  ),
  get(ofWages('showOperator'), ({ store, need }) => {
    need('startDate');
    return store.people
      .filter(({ job }) => store.names.operators.includes(job))
      .map(({ id, name }) => ({ companyId: '1', userCode: id.slice(-4), userId: id, userName: name }));
  }),
];
