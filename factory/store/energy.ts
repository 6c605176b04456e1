import { hour } from './Clock';
import { dice } from './dice';
import { timeOf } from './figures';
import { type Machine, State } from './Machine';
import type { Time } from './reportTables';
import { kept, type Store } from './Store';
import { sum } from './sum';

/** What a unit is to its system. */
export type Part =
  | 'coldWater'
  | 'iceWater'
  | 'electMeter'
  | 'waterMeter'
  | 'backwaterTempMeter'
  | 'gasSystemList'
  | 'dryMachine'
  | 'feedBin'
  | 'pumpUnit';

/** A meter, an area of meters, a supply system or a unit of one. */
export interface EnergyNode {
  id: string;
  /** That of a system is "0". */
  parentId: string;
  part?: Part;
  isArea?: boolean;
  /** What forms have written down of it, under the names that they send. */
  form: Record<string, string>;
}

/** Above the meters that stand alone. */
export const plantId = '1';

/** The kinds of the supply systems, and what their units are. */
const systems: [type: string, units: Part[]][] = [
  ['WEM', ['coldWater', 'iceWater', 'electMeter', 'electMeter', 'waterMeter', 'backwaterTempMeter']],
  ['WEM', ['coldWater']],
  ['ACM', ['gasSystemList', 'gasSystemList']],
  ['AC', []],
  ['AM', ['dryMachine', 'dryMachine', 'feedBin', 'feedBin', 'pumpUnit']],
  ['AM', []],
];

function makeNodes({ plants, names }: Store): EnergyNode[] {
  const { store, office, meter, systems: systemNames } = names.energy;
  const [workshop, second] = plants.IMM.groups.map((group) => group.name);
  const nodes: EnergyNode[] = [];
  const add = (parentId: string, name: string, form: Record<string, string>, more: Partial<EnergyNode> = {}) => {
    const id = String(8001 + nodes.length);
    const node: EnergyNode = { id, parentId, ...more, form: { organizationName: name, agreement: '1', ...form } };
    nodes.push(node);
    return node;
  };
  const addMeter = (parentId: string, name: string, machineId = '') =>
    add(parentId, name, {
      auxiliaryType: 'EM',
      stationCode: `ZA${dice(name).whole(100_000, 999_999)}`,
      ipAddress: String(nodes.length + 1),
      accessType: '0',
      typeId: 'D1',
      mutualInductanceRatio: '40',
      relativeEquipmentId: machineId,
      workShop: workshop!,
    });
  for (const [place, area] of [workshop!, second!].entries()) {
    const { id, form } = add(plantId, area, {}, { isArea: true });
    const machines = plants.IMM.machines.slice(place * 24, place * 24 + 4);
    const [first] = machines.map((machine) => addMeter(id, meter(machine.name.split('-')[0]!), machine.id));
    form.relativeEquipmentId = first!.id;
  }
  add(plantId, store, {}, { isArea: true });
  addMeter(plantId, meter(office));
  for (const [n, [auxiliaryType, parts]] of systems.entries()) {
    const [name, units] = systemNames[n]!;
    const common = { auxiliaryType, stationCode: `ZA${dice(name).whole(100_000, 999_999)}`, supplier: names.machineMakers[1]! };
    const isAir = auxiliaryType.startsWith('AC');
    const own: Record<string, string> = isAir
      ? {
          collectWay: auxiliaryType === 'AC' ? '2' : '1',
          typeId: 'D3',
          ipAddress: auxiliaryType === 'AC' ? '192.168.1.30:502' : '',
        }
      : { ipAddress: '192.168.1.31' };
    const { id } = add('0', name, { ...common, ...own });
    for (const [place, part] of parts.entries()) {
      add(id, units[place]!, { ...common, ...own, hydroCode: String(place + 1) }, { part });
    }
  }
  return nodes;
}

/** One tree of all that measures or supplies energy. */
export const energyNodes = kept(makeNodes);

/** Kilowatt-hours that a machine has taken: at work, and while it waited. */
export function energyOf(machine: Machine, times: Time[]) {
  const power = dice(machine.id, 'energy').between(6, 14);
  return {
    working: (timeOf(machine, times) / hour) * power,
    waiting: (timeOf(machine, times, [State.idle, State.fault]) / hour) * power * 0.2,
  };
}
export const energyOfAll = (machines: Machine[], times: Time[]) =>
  sum(machines.map((machine) => energyOf(machine, times)).map(({ working, waiting }) => working + waiting));
