/*
 * Makes up the parameters of moulding and other machines and keeps, by machine id, the sheet that
 * each one works with. The id decides the kind of sheet: most kinds are filled from tables of
 * sections, whose short cell lists are expanded into numbered values, and one is a tree of titled
 * groups. readMachine builds a new sheet and stores nothing. sheetOf keeps the first reading and
 * goes on returning it until setSheet puts another in its place.
 */
import type { Names } from '../names/Names';
import { mouldName, shotsOf } from './catalogue';
import { dice } from './dice';
import type { Machine } from './Machine';
import { kept, type Store } from './Store';

/** A parameter as the server sends it. */
export interface Cell {
  chName: string;
  /**
   * The title of the section, such as 射出, and not its key in the sheet.
   */
  bigType: string;
  value: string;
  disabled?: 0 | 1;
}
type Section = Record<string, Cell>;
/** The parameters of a machine, in the shape that its kind has. */
export type Sheet = Record<string, unknown>;

/** What the parameters of a section are called, and what is usual: from the first stage to the last one. */
const kinds: Record<string, [name: string, first: number, last: number, digits: number]> = {
  position: ['位置', 320, 12, 1], // mm
  startPos: ['起始位置', 0, 60, 1],
  pressure: ['压力', 95, 40, 0], // bar
  speed: ['速度', 65, 22, 0], // %
  lowSpeed: ['低压速度', 30, 18, 0],
  time: ['时间', 2.5, 0.4, 1], // s
  backPressure: ['背压', 8, 5, 0],
  setValue: ['设定温度', 235, 190, 0], // °C
  setTemp: ['设定温度', 235, 190, 0],
  actualTemperature: ['实际温度', 236, 189, 1],
  curTemp: ['实际温度', 236, 189, 1],
  segment: ['段数', 5, 3, 0],
  injectionTime: ['射出时间', 3.2, 0, 2],
  pressureHoldingSwitching: ['保压切换', 1, 0, 0],
  coolingTime: ['冷却时间', 12.5, 0, 1],
  productColdTime: ['冷却时间', 12.5, 0, 1],
  storeBeforeColdTime: ['储前冷却时间', 1, 0, 1],
  motorTemperature: ['马达温度', 48, 0, 1],
  oilTemperature: ['油温', 42, 0, 1],
  distance: ['距离', 4.5, 0, 1],
  changeStyle: ['切换方式', 1, 0, 0],
  changeTime: ['切换时间', 3, 0, 1],
  changePosition: ['切换位置', 14, 0, 1],
  retreatPosition: ['射退位置', 5, 0, 1],
  retreatTime: ['射退时间', 0.8, 0, 1],
  retreatSpeed: ['射退速度', 25, 0, 0],
};

/** Here the positions grow from stage to stage. */
const rising = new Set(['开模', '储料']);

/** `section('射出', 'speed6 time', …)` has speed1 to speed6, and time. */
function section(group: string, cellNames: string, { between }: ReturnType<typeof dice>, names: Names): Section {
  // Letters give the kind and trailing digits the count, so `speed6` becomes speed1 to speed6. A
  // kind that is missing from `kinds` throws here.
  const cells = cellNames.split(' ').flatMap((one) => {
    const [, kind = '', count = ''] = /^(\D+)(\d*)$/.exec(one)!;
    const [name, first, last, digits] = kinds[kind]!;
    // Without a count there is one cell, whose key has no number: `position` can thus stand beside
    // position1 to position5 in one section.
    return Array.from({ length: Number(count) || 1 }, (_, i): [string, Cell] => {
      // Rising positions run through the same range backwards, so the first cell gets the value of
      // the last stage. In those groups `position` needs a count, or the stage would be -1.
      const stage = kind === 'position' && rising.has(group) ? Number(count) - 1 - i : i;
      // Goes from 0 at the first stage to 1 at the last; the lower bound of 1 avoids dividing by
      // zero when there is a single cell.
      const share = stage / Math.max(1, Number(count) - 1);
      // Values lie on a straight line, give or take 5 %: the third of speed6 has a share of 0.4,
      // so 65 - 43 × 0.4 = 47.8, which ends between 45 and 50. Switches such as changeStyle stay
      // at 1, because rounding to no digits removes the scatter.
      const value = (first + (last - first) * share) * between(0.95, 1.05);
      const number = count && i + 1;
      return [`${kind}${number}`, { chName: names.parameter(group, name, number), bigType: group, value: value.toFixed(digits) }];
    });
  });
  return Object.fromEntries(cells);
}

const smart = { smartCloseModel: ['合模', 'position4 pressure2 speed3'], smartOpenModel: ['开模', 'position2 pressure1 speed2'] };
const normal = {
  combinedModel: ['合模', 'position6 pressure5 speed5'],
  openMold: ['开模', 'position6 pressure5 speed5'],
  ...smart,
  shootOut: ['射出', 'position5 pressure6 speed6 injectionTime pressureHoldingSwitching position'],
  pressurePreserving: ['保压', 'time5 pressure5 speed5 coolingTime'],
  temperature: ['温度', 'setValue8 actualTemperature8 motorTemperature oilTemperature'],
  storageMaterial: ['储料', 'position5 pressure5 speed5 backPressure5 storeBeforeColdTime'],
  ejection: ['射退', 'distance pressure time speed'],
  dieEntry: ['托进', 'startPos3 pressure2 speed2'],
  dieRetreat: ['托退', 'startPos3 pressure2 speed2'],
};
/**
 * Taken out so that kind 3 can list the same cells again under its `_B` keys; section is called
 * for each key, so the two do not share cell objects.
 */
const { shootOut, pressurePreserving, temperature, storageMaterial, ejection, dieEntry, dieRetreat } = normal;

/** The sections of each kind of machine, by the number that the app has for it. */
const sections: Record<string, Record<string, string[]>> = {
  '0': normal,
  '1': {
    combinedModel: ['合模', 'position6 speed6'],
    openMold: ['开模', 'position6 speed6'],
    ...smart,
    shootOut: ['射出', 'position6 speed6 pressure'],
    pressurePreserving: ['保压', 'time4 pressure4 changeStyle changeTime changePosition productColdTime'],
    temperature: ['温度', 'setTemp8 curTemp8'],
    storageMaterial: [
      '储料',
      'position3 pressure3 speed3 backPressure3 retreatPosition retreatTime retreatSpeed storeBeforeColdTime',
    ],
    dieEntry: ['托进', 'position3 speed3 pressure3'],
    dieRetreat: ['托退', 'position3 speed3 pressure3'],
    segment: ['段数', 'segment7'],
  },
  '2': {
    ...normal,
    smartCloseModel: ['合模', 'position3 pressure2 speed1 lowSpeed2'],
    smartOpenModel: ['开模', 'position3 pressure1 speed2'],
  },
  '3': {
    ...normal,
    smartCloseModel: ['合模', 'position4 pressure3 speed3'],
    smartOpenModel: ['开模', 'position3 pressure2 speed2'],
    shootOut_B: shootOut,
    pressurePreserving_B: pressurePreserving,
    temperature_B: temperature,
    storageMaterial_B: storageMaterial,
    ejection_B: ejection,
    dieEntry_B: dieEntry,
    dieRetreat_B: dieRetreat,
  },
};

/** What a plant has arranged itself, with the units that it wants to see. */
function tree({ whole }: ReturnType<typeof dice>, { machineTree: names }: Names) {
  // Names that contain mm get one decimal. The P numbers start again at 0 in each list, so they
  // are unique only within their group.
  const list = (names: string[], low: number, high: number) =>
    names.map((name, n) => ({
      name,
      value: whole(low, high).toFixed(name.includes('mm') ? 1 : 0),
      originalName: `ns=2;s=P${n}`,
    }));
  // Both flags are derived from the lists, so they cannot disagree with what the group holds.
  const group = (title: string, paramList: object[], childList: object[] = []) => ({
    title,
    hasParam: paramList.length ? 1 : 0,
    hasChild: childList.length ? 1 : 0,
    paramList,
    childList,
  });
  // The number of stages of each phase, by its place in names.phases: a fifth phase would find no
  // number and get no children.
  const stages = [6, 4, 3, 5];
  const phases = names.phases.map((title, p) =>
    group(
      title,
      [],
      Array.from({ length: stages[p]! }, (_, n) => group(names.stage(title, n + 1), list(names.values, 10, 95))),
    ),
  );
  const zones = Array.from({ length: 8 }, (_, n) => names.zone(n + 1));
  return [group(names.barrel, list(zones, 190, 235)), ...phases, group(names.mould, list(names.halves, 40, 80))];
}

/** One machine of five is of each kind. */
export const sheetTypeOf = ({ id, type }: Machine) => (type === 'IMM' ? String((Number(id.replace(/\D/g, '')) - 1) % 5) : '0');

function headerOf({ id, name, task, ledger }: Machine) {
  // A machine without a task still gets a header: its mould fields are undefined and its product
  // list is empty.
  const { mould, product } = task ?? {};
  return {
    deviceId: id,
    deviceName: name,
    connectWay: '3', // it can send its parameters
    submitCtrlType: '',
    moldId: mould?.id,
    moldNo: mould?.no,
    moldName: mould && mouldName(mould),
    moldQty: mould && shotsOf({ ledger }, mould),
    product: product ? [{ productId: product.id, productName: product.name, productNo: product.no }] : [],
  };
}

/** The parameters of a machine as it reports them; another `reading` gives others. */
export function readMachine({ names }: Store, machine: Machine, reading = 0): Sheet {
  const chance = dice('sheet', machine.id, reading);
  // The digits of the id decide: number 8 gives (8 - 1) % 5, so kind 2, and number 5 gives kind 4.
  // Machines outside moulding plants have kind 0.
  const type = sheetTypeOf(machine);
  const otherInfo = headerOf(machine);
  // Has to return before the lookup below, since `sections` has no entry for kind 4 and
  // Object.entries would throw on undefined.
  if (type === '4')
    return {
      showType: Number(machine.id.replace(/\D/g, '')) % 2 ? '1' : '0',
      paramSetId: '1',
      otherInfo,
      dataList: tree(chance, names),
    };
  const all = Object.entries(sections[type]!).map(([name, [group, cells]]) => [name, section(group!, cells!, chance, names)]);
  // Only kind 1 names its type in the sheet; for the others the spread of false adds nothing.
  return { ...Object.fromEntries(all), otherInfo, smartMode: 0, ...(type === '1' && { type: '1' }) };
}

/** What each machine works with, by its id. */
const sheets = kept(() => new Map<string, Sheet>());
/**
 * Hands out the kept object itself and not a copy, so whatever a caller changes in it stays. Its
 * otherInfo is from the time of that reading.
 */
export function sheetOf(store: Store, machine: Machine) {
  const all = sheets(store);
  if (!all.has(machine.id)) all.set(machine.id, readMachine(store, machine));
  return all.get(machine.id)!;
}
/**
 * Replaces the whole sheet, nothing is merged: a reading from readMachine counts as what the
 * machine works with only once it is passed in here.
 */
export const setSheet = (store: Store, { id }: Machine, sheet: Sheet) => void sheets(store).set(id, sheet);
