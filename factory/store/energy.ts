import { dice } from './dice';
import { kept, type Store } from './Store';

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

type Draft = [name: string, part: Part][];

const systems: [type: string, name: string, units: Draft][] = [
  [
    'WEM',
    '一号水电系统',
    [
      ['冷水机组', 'coldWater'],
      ['冰水机组', 'iceWater'],
      ['冷却塔电表', 'electMeter'],
      ['循环泵电表', 'electMeter'],
      ['补水表', 'waterMeter'],
      ['回水温度表', 'backwaterTempMeter'],
    ],
  ],
  ['WEM', '二号水电系统', [['二期冷水机组', 'coldWater']]],
  [
    'ACM',
    '空压站',
    [
      ['1号空压机', 'gasSystemList'],
      ['2号空压机', 'gasSystemList'],
    ],
  ],
  ['AC', '装配车间供气', []],
  [
    'AM',
    '中央供料系统',
    [
      ['1号除湿干燥机', 'dryMachine'],
      ['2号除湿干燥机', 'dryMachine'],
      ['ABS料仓', 'feedBin'],
      ['PP料仓', 'feedBin'],
      ['1号泵组', 'pumpUnit'],
    ],
  ],
  ['AM', '粉碎回料系统', []],
];

function makeNodes({ plants }: Store): EnergyNode[] {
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
      workShop: '一车间',
    });
  for (const [place, area] of ['一车间', '二车间'].entries()) {
    const { id, form } = add(plantId, area, {}, { isArea: true });
    const machines = plants.IMM.machines.slice(place * 24, place * 24 + 4);
    const [first] = machines.map((machine) => addMeter(id, `${machine.name.split('-')[0]}电表`, machine.id));
    form.relativeEquipmentId = first!.id;
  }
  add(plantId, '仓库', {}, { isArea: true });
  addMeter(plantId, '办公楼电表');
  for (const [auxiliaryType, name, units] of systems) {
    const common = { auxiliaryType, stationCode: `ZA${dice(name).whole(100_000, 999_999)}`, supplier: '北岭装备' };
    const isAir = auxiliaryType.startsWith('AC');
    const own: Record<string, string> = isAir
      ? {
          collectWay: auxiliaryType === 'AC' ? '2' : '1',
          typeId: 'D3',
          ipAddress: auxiliaryType === 'AC' ? '192.168.1.30:502' : '',
        }
      : { ipAddress: '192.168.1.31' };
    const { id } = add('0', name, { ...common, ...own });
    for (const [place, [unit, part]] of units.entries()) {
      add(id, unit, { ...common, ...own, hydroCode: String(place + 1) }, { part });
    }
  }
  return nodes;
}

/** One tree of all that measures or supplies energy. */
export const energyNodes = kept(makeNodes);
