/*
 * Makes up the incoming deliveries of each plant type, forty apiece, with their inspections
 * waiting, begun or ended. `makeDeliveries` takes materials from the products of a plant, draws
 * varying details from seeded dice, and lets the index `n` settle state, verdict and executors.
 * Each draft passes through `newDelivery`, which adds defaults and check items; findings are
 * filled in only afterwards, since they need those items.
 */
import type { Names } from '../names/Names';
import { type CheckItem, findFine, makeItems } from './checkItems';
import { toMinute } from './Clock';
import { dice } from './dice';
import { arrivalOf, type Material, materialsOf } from './materials';
import { type Person, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';

/** What a supplier has brought. */
interface Brought {
  no: string;
  type: PlantType;
  material: Material;
  quantity: string;
  batch: string;
  supplier: string;
  place: string;
  remark: string;
}
/** The inspection of it. */
export interface Delivery extends Brought {
  id: string;
  /** "0" waits, "1" has begun, "2" has ended */
  state: '0' | '1' | '2';
  at: string;
  /** Who has asked for it, and who has inspected it. */
  askedBy: Person;
  by?: Person;
  executors: string[];
  isVoid: boolean;
  /** The name of one of `verdicts`, which is its id, too. */
  verdict: string;
  /** What is said of the whole delivery, under the names that the app sends. */
  head: Record<
    'remarks' | 'checkNumber' | 'inspectionNum' | 'standardNum' | 'defectiveNum' | 'inspectionUnit',
    string | undefined
  >;
  items: CheckItem[];
  customs: CheckItem[];
}

export const verdicts = [
  { conclusionId: '合格', conclusionName: '合格', typeValue: '#34c759' },
  { conclusionId: '不合格', conclusionName: '不合格', typeValue: '#ec403b' },
  { conclusionId: '让步接收', conclusionName: '让步接收', typeValue: '#ff9f0a' },
];

type Draft = Brought & Pick<Delivery, 'at' | 'askedBy'> & Partial<Delivery>;
/**
 * `draft` is spread last, so whatever it holds replaces a default, even a key set to undefined. An
 * `id` in it would not reach the check items, which are made from `number`.
 */
export const newDelivery = (names: Names, number: number, draft: Draft): Delivery => {
  // With `place` 1 and `n` 7 this is 730107. Forty deliveries fit into the step of 100 between
  // plant types, so their ids do not collide.
  const id = String(730_000 + number);
  return {
    id,
    state: '0',
    executors: [],
    isVoid: false,
    verdict: '',
    head: {
      remarks: '',
      checkNumber: '1',
      inspectionNum: '10',
      standardNum: undefined,
      defectiveNum: undefined,
      inspectionUnit: undefined,
    },
    items: makeItems(names, names.checks[draft.material.kind], id),
    customs: makeItems(names, names.checks.deliverySheet, `${id}9`),
    ...draft,
  };
};

function makeDeliveries(store: Store, type: PlantType, place: number) {
  const { plants, people, names } = store;
  const inspectors = store.staff('quality');
  const materials = plants[type].products.flatMap(materialsOf);
  return Array.from({ length: 40 }, (_, n) => {
    const { pick, whole } = dice(type, 'delivery', n);
    const state = n < 9 ? '0' : n < 13 ? '1' : '2';
    // Drawn even while a delivery waits and its `by` stays undefined, because `executors` may need
    // it. Each draw also shifts those after it.
    const by = pick(inspectors);
    const material = materials[n % materials.length]!;
    const { at, batch, supplier } = arrivalOf(store, material, n);
    const arrivedAt = toMinute(at);
    const delivery = newDelivery(names, place * 100 + n, {
      no: `LL${arrivedAt.slice(0, 10).replaceAll('-', '')}${100 + n}`,
      type,
      material,
      quantity: String(whole(4, 80) * 25),
      batch,
      supplier,
      place: names.place('A', String(whole(1, 24)).padStart(2, '0')),
      remark: n % 4 === 2 ? names.deliveryNote : '',
      state,
      at: arrivedAt,
      askedBy: n % 3 ? pick(people) : people[0]!,
      by: state === '0' ? undefined : by,
      executors: n % 4 ? [by.id] : n % 8 ? [by.id, people[0]!.id] : [],
      isVoid: n === 17,
    });
    // `slice` copies the list but not its items, so findings reach the delivery itself: the first
    // three items once begun, all once ended.
    if (state !== '0') findFine(delivery.items.slice(0, state === '2' ? undefined : 3), type, names);
    if (state === '2') {
      // 16 is no multiple of 5 and gives 合格; 15 / 5 is odd and gives 不合格; 20 / 5 is even and gives
      // 让步接收.
      delivery.verdict = verdicts[n % 5 ? 0 : (n / 5) % 2 ? 1 : 2]!.conclusionId;
      Object.assign(delivery.head, n % 5 ? { standardNum: '10', defectiveNum: '0' } : { standardNum: '7', defectiveNum: '3' });
    }
    return delivery;
  });
}

/** The latest first. */
export const deliveries = kept((store) => plantTypes.flatMap((type, place) => makeDeliveries(store, type, place)));
