/*
 * Fills a plant's ledger with labels, requisitions, bindings and returns dated back from the
 * present, then returns three functions that carry the same records on. The arrays belong to the
 * ledger and are changed in place, so the order of the calls matters: stock labels come first,
 * then material for tasks that have begun, then open requests, then returns. A requisition passes
 * through prepare, which may write labels, and receive, before bring binds its labels to a task.
 * Numbers are given anew once, after everything is sorted by time.
 */
import { buckets } from './bindings';
import { day, hour, minute } from './Clock';
import { dice } from './dice';
import { leftOf, type MaterialReturn, newReturn, putAway } from './materialReturns';
import { arrivalOf, type Label, type Material, materialsOf, needsOf, orderNumber, rounded } from './materials';
import { nextAfter } from './numbers';
import type { Person, Plant, PlantType } from './Plant';
import { newRequisition, receive, type Requisition, shareOf } from './requisitions';
import type { Store } from './Store';
import type { Task } from './Task';

/** How material came in and went out before the factory was opened, and what people have asked for since; and how they go on with that. */
export function supply(store: Store, type: PlantType, plant: Plant) {
  const { openedAt, people, names } = store;
  const { ledger, tasks } = plant;
  const { clock } = ledger;
  const { labels, requisitions, bindings, returns } = ledger;
  const keepers = store.staff('store');
  const materials = plant.products.flatMap(materialsOf);
  // Five deliveries for each material. The index n + time * materials.length never repeats: with 3
  // materials, the second gets 1, 4, 7, 10 and 13.
  const arrivals = new Map(
    materials.map((one, n) => [one.id, [0, 1, 2, 3, 4].map((time) => arrivalOf(store, one, n + time * materials.length))]),
  );

  /** So much of what had been delivered by then. */
  function label(material: Material, quantity: number, time: number, id = ledger.newId('L'), page = 1, pages = 1) {
    const ofMaterial = arrivals.get(material.id)!;
    // The first listed delivery that is not later than the label counts; if there is none, the
    // last one stands in, so a label still has a batch and a supplier.
    const { batch, supplier } = ofMaterial.find(({ at }) => at <= time) ?? ofMaterial.at(-1)!;
    const amount = rounded(quantity);
    // Pages of one set share an id, so the code tells them apart by page: page 3 of 6 ends in
    // "-03". A single label ends in its id.
    const code = `${material.no}-${pages > 1 ? `0${page}` : id}`;
    const made: Label = {
      id,
      page,
      pages,
      code,
      material,
      spec: material.spec,
      unit: material.unit,
      batch,
      supplier,
      amount,
      remark: '',
    };
    labels.push(made);
    return made;
  }

  /** The first material comes in two parts. */
  function prepare(order: Requisition, at: number) {
    // Keepers take turns by the number of requisitions. Both fetch and ask prepare an order before
    // they push it, so the first one meets a length of 0.
    order.prepared = { by: keepers[requisitions.length % keepers.length]!, at };
    for (const share of order.shares) {
      Object.assign(share, { prepared: share.wanted, preparedRecycled: share.recycled, way: '0' });
      const whole = Number(share.wanted);
      // Of 25, the labels get 13 and 12. An amount of 1 or less is not split, as rounding its half
      // up leaves nothing for a second label.
      const first = share.material.id.startsWith('M') ? Math.ceil(whole / 2) : whole;
      const amounts = first < whole ? [first, whole - first] : [whole];
      if (order.isScanned) share.labels = amounts.map((amount) => label(share.material, amount, at));
    }
    // Deeds stand with the latest first; takeBack relies on that for returns when it reads
    // deeds[0].
    order.deeds.unshift({ time: at, what: '备料完成', by: order.prepared.by.name });
  }

  /** All that a task needs; of parts and metal also enough for two more hours, as some go bad. */
  function wantedFor(task: Task) {
    const spare = (2 * hour) / task.perPiece;
    // At 3 minutes a piece, two hours are 40 pieces: CNC gets 40 more, ASSEMBLY 50 and IMM none.
    const more = { IMM: 0, CNC: Math.ceil(spare), ASSEMBLY: Math.ceil(spare / 50) * 50 }[type]; // parts come in boxes
    // The extra pieces become a factor on each need: 40 more for a task of 400 gives 1.1. The
    // task's quantity must not be zero, or even IMM would divide 0 by 0.
    return needsOf(task).map(({ material, needed }) => shareOf(task, material, needed * (1 + more / task.quantity)));
  }

  /** A task was brought all that it needs. */
  function fetch(task: Task, at: number) {
    // Counted back from the start, the order is applied for at 2 hours, prepared at 1 hour and
    // received at 40 minutes; bring binds its labels at 10 minutes.
    const applied = { by: task.operator, at: at - 2 * hour };
    const no = nextAfter(`LL${type[0]}`, requisitions, 'no', 5);
    const order = newRequisition({ id: ledger.newId('LL'), no, applied, isScanned: true, shares: wantedFor(task) });
    prepare(order, at - hour);
    receive(ledger, order, task.operator, at - 40 * minute);
    requisitions.push(order);
    return order;
  }
  const amountsOf = (all: Label[]) => all.map((one) => ({ label: one, amount: one.amount }));

  /** What somebody has done with an order soon after it was written. */
  function tell({ applied, deeds }: Requisition | MaterialReturn, what: string, by: Person) {
    // The deed comes two minutes after the application, but never later than now, so a fresh order
    // has no deed in the future.
    deeds.unshift({ time: Math.min(clock.now(), applied.at + 2 * minute), what, by: by.name });
  }
  function tellEnd(order: Requisition | MaterialReturn) {
    if (order.isBack) tell(order, '退回', people[0]!);
    if (order.isRevoked) tell(order, '撤销', order.applied.by);
  }

  /** Before a task begins, it gets what was asked for, or else all. */
  function bring(task: Task, asked: Requisition[] = []) {
    const { startedAt: at, operator: by, processTask } = task;
    if (at === undefined) return;
    // One order can serve several tasks. If it is already in state "5", it is not received again,
    // but its shares for this task are still bound below.
    for (const order of asked.filter(({ state }) => state !== '5')) {
      // This must be set before prepare, which writes labels only for scanned orders.
      order.isScanned ||= order.state === '2';
      if (order.state === '2') prepare(order, at - hour);
      receive(ledger, order, by, at - 40 * minute);
    }
    const orders = asked.length ? asked : [fetch(task, at)];
    const shares = orders.flatMap((order) => order.shares.filter((share) => share.task === task));
    // What the store has not scanned, the operator does.
    const scan = ({ labels, material, prepared }: (typeof shares)[number]) =>
      labels.length ? labels : [label(material, Number(prepared), at - hour)];
    const parts = amountsOf(shares.flatMap(scan));
    const procedureId = type === 'ASSEMBLY' ? processTask?.workCentre.procedures[0]?.id : undefined;
    bindings.push({ sign: ledger.newId('BD'), task, procedureId, by, at: at - 10 * minute, parts });
  }

  /** What people have asked for, and what has come of it: none of it has reached its task yet. */
  function ask(kind: string, states: string[], forTasks: Task[]) {
    // Tasks are taken out of forTasks until it is empty or 32 orders are written, so callers must
    // pass an array of their own.
    for (let n = 0; n < 32 && forTasks.length; n++) {
      const { pick, whole } = dice(type, 'requisition', kind, n);
      const state = states[n % states.length]!;
      // Order n lies n times three hours back and some minutes more, so the fifth is over twelve
      // hours old.
      const at = clock.now() - n * 3 * hour - whole(5, 50) * minute;
      // The fields are worked out from top to bottom: applied must read the first task's operator
      // before shares splices that task away. Kind "1" asks for the full need with spares, other
      // kinds for a twentieth of the need.
      const order = newRequisition({
        id: ledger.newId('LL'),
        no: nextAfter(`LL${type[0]}`, requisitions, 'no', 5),
        kind,
        state,
        isBack: state === '0',
        isRevoked: state === '5',
        isScanned: n % 4 === 1,
        remark: pick(['', '', ...names.requisitionNotes]),
        applied: { by: n % 2 || at > openedAt ? forTasks[0]!.operator : people[0]!, at },
        shares: forTasks
          .splice(0, whole(1, 3))
          .flatMap((task) =>
            kind === '1' ? wantedFor(task) : needsOf(task).map(({ material, needed }) => shareOf(task, material, needed / 20)),
          ),
      });
      tellEnd(order);
      if (kind === '2' && state === '4') tell(order, '审核通过', people[0]!);
      if (state === '4') prepare(order, at + 4 * minute);
      requisitions.push(order);
    }
  }

  /** For so long, what a task has left is the user's to give back; then others do it. */
  const shift = 8 * hour;
  /** So many orders have done that, and all is seen to of tasks that had ended by then. */
  let givenBack = 0;
  let givenUntil = 0;
  /** What came back to these, somebody else submits again. */
  const ofOthers = new Set<MaterialReturn>();
  function giveBack() {
    // A task that has not ended counts as Infinity and fails the second test.
    const isNext = ({ endedAt = Infinity }: Task) => endedAt > givenUntil && endedAt <= clock.now() - shift;
    const all = tasks.filter(isNext).sort((a, b) => a.endedAt! - b.endedAt!);
    // The mark also moves past the tasks skipped below, every third from the first on, so they are
    // not looked at again. Without new tasks it stays where it was.
    givenUntil = all.at(-1)?.endedAt ?? givenUntil;
    // What is left of the others still lies there.
    for (const ended = all.filter((_, n) => n % 3); ended.length; givenBack++) {
      const { whole } = dice(type, 'return', givenBack);
      const parts = ended.splice(0, whole(1, 2));
      const { endedAt, operator } = parts.at(-1)!;
      const at = endedAt! + shift;
      // Revoked are 3, 13, 23 and so on, sent back are 4, 9, 14 and so on; no order is both.
      const order = newReturn({
        id: ledger.newId('TL'),
        no: nextAfter(`TL${type[0]}`, returns, 'no', 5),
        isRevoked: givenBack % 10 === 3,
        isBack: givenBack % 5 === 4,
        reason: String(givenBack % 3),
        remark: givenBack % 4 ? '' : names.returnNotes.packed,
        applied: { by: givenBack % 2 || at > openedAt ? operator : people[0]!, at },
        parts: leftOf(parts),
      });
      // An order with nothing left is dropped, but the loop still counts it in givenBack, so the
      // next one rolls other dice.
      if (!order.parts.some(({ quantity }) => Number(quantity))) continue;
      if (order.isBack) order.state = '0';
      if (order.isRevoked) order.state = '4';
      tellEnd(order);
      returns.unshift(order);
      // Left out are recent returns of the first person; takeBack stops at those when they are
      // sent back.
      if (order.applied.by !== people[0] || at < openedAt - 4 * day) ofOthers.add(order);
    }
  }

  /** Every half day, somebody takes the next step with an order. */
  function takeBack() {
    giveBack();
    for (const order of returns) {
      const { applied, deeds } = order;
      const { pick, whole } = dice(order.id);
      const inspector = pick(store.staff('quality'));
      // Steps missed since the last deed are made up for: if it was 30 hours ago, two follow, at
      // 18 and at 6 hours ago.
      for (let at = deeds[0]!.time + day / 2; at <= clock.now() && order.state !== '4'; at += day / 2) {
        // Unlike the outer function of the same name, this one also changes the state and uses the
        // time of the step.
        const tell = (state: string, what: string, by: Person) => {
          order.state = state;
          deeds.unshift({ time: at, what, by: by.name });
        };
        if (order.state === '0') {
          if (!ofOthers.has(order)) break;
          order.isBack = false;
          tell('1', '重新提交', applied.by);
        } else if (order.state === '1') tell('2', '审核通过', store.staff('planning')[0]!);
        else if (order.state === '2') {
          order.inspected = { result: String(whole(0, 2)), remark: names.returnNotes.fine, pictures: '', by: inspector, at };
          tell('3', '填写结论', inspector);
        } else {
          for (const { material, quantity } of order.parts) {
            // Places go by material, so a second part of the same material would replace the
            // first.
            order.places[material.id] = { quantity, seat: `B-${whole(10, 40)}`, remark: '' };
          }
          putAway(ledger, order, pick(keepers), at);
        }
      }
    }
  }

  for (const material of materials) {
    const id = ledger.newId('L');
    const amount = material.unit !== 'kg' ? 50 : material.id.startsWith('M') ? 25 : 0.5;
    for (let page = 1; page <= 6; page++) label(material, amount, openedAt, id, page, 6);
  }
  const waiting = tasks.filter(({ state }) => state < '2').toSorted((a, b) => a.plannedStart - b.plannedStart);
  for (const task of tasks) bring(task);
  // The six that start first are supplied in full; splice removes them, so that ask does not
  // request for them again.
  for (const task of waiting.splice(0, 6)) fetch(task, openedAt);
  ask('1', ['2', '2', '4', '2', '0', '4', '2', '5'], waiting);
  ask(
    '2',
    ['1', '2', '1', '4', '0', '1', '5'],
    tasks.filter(({ state }) => state === '2'),
  );
  takeBack();
  if (type === 'IMM') {
    for (const [n, bucket] of buckets(store).slice(0, 8).entries()) {
      const [material] = materialsOf(plant.products[n % plant.products.length]!);
      // The first bucket was filled 2 hours before opening, the eighth 16 hours before.
      const at = openedAt - (n + 1) * 2 * hour;
      const parts = amountsOf([label(material!, 25, at), label(material!, 25, at)]);
      bindings.push({ sign: ledger.newId('BD'), bucket, by: people[n % people.length]!, at, parts });
    }
  }

  const sort = () => {
    requisitions.sort((a, b) => b.applied.at - a.applied.at);
    bindings.sort((a, b) => b.at - a.at);
  };
  sort();
  // With the newest first, 30 orders are numbered from 30 down to 1. Later sorting leaves numbers
  // alone, so orders keep them.
  for (const [n, order] of requisitions.entries()) order.no = orderNumber('LL', type, requisitions.length - n);

  return {
    takeBack,
    bring: (task: Task) => {
      const isFor = ({ shares }: Requisition) => shares.some((share) => share.task === task);
      // If no request fits, the list is empty and bring has everything fetched instead.
      bring(
        task,
        requisitions.filter((order) => order.kind === '1' && order.state > '1' && !order.isRevoked && isFor(order)),
      );
      sort();
    },
    /** People ask for what the tasks of the day after tomorrow need. */
    askAhead: () => {
      // Tasks that are in any requisition are passed over, so repeated calls do not ask twice for
      // the same task.
      const seen = new Set(requisitions.flatMap(({ shares }) => shares.map(({ task }) => task)));
      const isNext = (task: Task) => task.state === '1' && task.plannedStart > clock.now() + day && !seen.has(task);
      ask('1', ['2', '2', '4'], tasks.filter(isNext).slice(0, 16));
      sort();
    },
  };
}
