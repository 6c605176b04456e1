/*
 * Serves the tree of energy meters and supply systems, and the energy that one machine used in the
 * last week. The nodes are one flat list tied together by parentId; below finds the children, and
 * the recursive functions walk down from there, so no node may end up beneath itself.
 * relativeEquipmentId is the second link: on a meter it names a machine, on an area it names the
 * meter that stands for it. The handlers that write change the nodes and the list from energyNodes
 * in place, and the reading ones find the changes there.
 */
import { type Call, get, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { runningOn } from '../store/dispatch';
import { type EnergyNode, energyNodes, energyOf, energyOfAll, type Part, plantId } from '../store/energy';
import { weightsOf } from '../store/materials';
import { nextAfter } from '../store/numbers';
import { namedIn } from '../store/sentForms';
import type { Store } from '../store/Store';
import { sum } from '../store/sum';
import { inLanguage } from '../words';

const path = (operation: string) => `nimbra_equ_rinfo/v1/${operation}`;

/** What a node can measure. */
const dataTypes: Record<string, [id: string, name: string, type: string][]> = {
  EM: [
    ['D1', '三相电能', '有功电能'],
    ['D2', '单相电能', '有功电能'],
  ],
  ACM: [['D3', '供气压力', '压缩空气']],
  AC: [['D4', 'PLC供气数据', '压缩空气']],
};
/**
 * The types without a match give an empty array, which flatMap drops, so the result is the three
 * strings of the one found: D3 gives its id, name and type in that order. An unknown id gives an
 * empty array, and taking it apart gives undefined.
 */
const dataType = (id?: string) => Object.values(dataTypes).flatMap((types) => types.find(([one]) => one === id) ?? []);

/** What the parts of a water system are called. */
const dataNames: Partial<Record<Part, string>> = {
  coldWater: '冷水机',
  iceWater: '冰水机',
  electMeter: '电表',
  waterMeter: '水表',
  backwaterTempMeter: '温度表',
};

const nodeOf = ({ store, need }: Call) => energyNodes(store).find(({ id }) => id === need('organId')) ?? refuse('设备不存在');
const below = (store: Store, parent: string) => energyNodes(store).filter(({ parentId }) => parentId === parent);
const nameOf = ({ form }: EnergyNode) => form.organizationName!;
/**
 * Two conditions must hold: with agreement 1, node 14 is linked, but node 13 is not, because of
 * its last digit.
 */
const isLinked = ({ form, id }: EnergyNode) => form.agreement === '1' && !id.endsWith('3');
/** What the network says of every node. */
const plate = (node: EnergyNode) => ({ nodeId: node.id, name: nameOf(node), linked: isLinked(node) ? '1' : '0' });

/**
 * All plants are searched, whatever plant the call is about. Without an id nothing matches and the
 * result is undefined.
 */
const machineOf = ({ plants }: Store, id?: string) =>
  Object.values(plants).flatMap(({ machines }) => machines.find((machine) => machine.id === id) ?? [])[0];

/** A meter has counted what its machine takes; an area shows what the meter has counted that stands for it. */
function countOf(store: Store, { id, isArea, form }: EnergyNode): string {
  // Only an area follows the link to another node. If the link leads to none, the area goes on to
  // the steps below like a meter.
  const meter = isArea && energyNodes(store).find((node) => node.id === form.relativeEquipmentId);
  if (meter) return countOf(store, meter);
  const machine = machineOf(store, form.relativeEquipmentId);
  // Counting starts at time 0, so this is a running total, as on a real meter, and not the use of
  // one day.
  if (machine) return energyOfAll([machine], [{ from: 0, to: store.clock.now() }]).toFixed(1);
  // Without a machine the figure is drawn from the node's id. Dividing the whole number by 10
  // gives one decimal: 34567 becomes 3456.7.
  return String(dice(id, 'now').whole(1200, 98_000) / 10);
}

/** What it measures now: each part of a system has figures of its own. */
function figures(store: Store, node: EnergyNode) {
  const { id, part } = node;
  const { between, pick } = dice(id, 'now');
  const quantity = countOf(store, node);
  // The parts with few figures are dealt with first. A node without a part, such as the system
  // itself, falls through to the full set at the end.
  if (part === 'feedBin' || part === 'pumpUnit') return { status: pick(['正常', '运行中', '缺料']) };
  // For this part the quantity is a temperature, so the count worked out above is not used.
  if (part === 'backwaterTempMeter') return { quantity: between(22, 28).toFixed(1) };
  if (part === 'dryMachine') return { currentTemperature: between(77, 83).toFixed(1), settingTemperature: '80' };
  return {
    quantity,
    currentTemperature: between(7, 12).toFixed(1),
    settingTemperature: '10',
    currentPressure: between(0.2, 0.4).toFixed(2),
    settingPressure: '0.35',
    supplyPressure: between(0.6, 0.8).toFixed(2),
    ventTemperature: between(30, 42).toFixed(1),
  };
}

function meterOf(store: Store, node: EnergyNode): object {
  const { relativeEquipmentId } = node.form;
  // The link of an area leads to a node and that of a meter to a machine, so the name is looked
  // for in both, nodes first. Without either it is an empty text.
  const summary = energyNodes(store).find(({ id }) => id === relativeEquipmentId);
  return {
    ...plate(node),
    quantity: countOf(store, node),
    nodeType: node.isArea ? 'region' : 'meter',
    relativeEquipmentId,
    relativeEquipmentName: summary ? nameOf(summary) : (machineOf(store, relativeEquipmentId)?.name ?? ''),
    child: below(store, node.id).map((child) => meterOf(store, child)),
  };
}

function systemsOf(store: Store, ...types: string[]) {
  // Systems hang directly under the parent 0, while the areas and meters of the tree start from
  // plantId.
  return below(store, '0')
    .filter(({ form }) => types.includes(form.auxiliaryType!))
    .map((system) => {
      // The units are children of the system, sorted out by their part. A system without units of
      // a part gets an empty list, or undefined for coldWater and iceWater, which take only the
      // first.
      const units = (part: Part) =>
        below(store, system.id)
          .filter((unit) => unit.part === part)
          .map((unit) => ({ ...plate(unit), ...figures(store, unit) }));
      return {
        ...plate(system),
        ...figures(store, system),
        coldWater: units('coldWater')[0],
        iceWater: units('iceWater')[0],
        electMeter: units('electMeter'),
        waterMeter: units('waterMeter'),
        backwaterTempMeter: units('backwaterTempMeter'),
        gasSystemList: units('gasSystemList'),
        dryMachine: units('dryMachine'),
        feedBin: units('feedBin'),
        pumpUnit: units('pumpUnit'),
      };
    });
}

/**
 * The root that starts this walk is no node of the list: the handler makes it up with plantId as
 * its id, and its children are found by that.
 */
const catalogue = (store: Store, { id, form }: EnergyNode): object => ({
  organId: id,
  organizationName: form.organizationName,
  child: below(store, id).map((node) => catalogue(store, node)),
});

/** A machine has one meter: a new one ends the binding to the old one. */
function write({ store, params, need }: Call, node: EnergyNode, fields: string[]) {
  const { relativeEquipmentId: machineId } = params;
  if (machineId) {
    // This has to come before the fields are assigned. The loop also clears the node being
    // written, so afterwards it would wipe out the new binding.
    for (const { form } of energyNodes(store)) if (form.relativeEquipmentId === machineId) form.relativeEquipmentId = '';
  }
  Object.assign(node.form, namedIn(params, fields)); // what is not sent stays as it was
  node.form.organizationName = need('organizationName');
  node.parentId = need('parentId');
}

const notes = ['location', 'workShop', 'supplier', 'supplierContact', 'remark'];
const common = ['auxiliaryType', 'agreement', 'stationCode', ...notes];
/**
 * An address can be changed later only for EM; for the other types it is taken only when the node
 * is new, and an edit leaves it as it was. The test for AC covers ACM as well.
 */
function fieldsOf(type: string, isNew: boolean) {
  if (type === 'EM') return [...common, 'ipAddress', 'accessType', 'typeId', 'mutualInductanceRatio', 'relativeEquipmentId'];
  if (type.startsWith('AC')) return [...common, 'collectWay', 'typeId', ...(isNew ? ['ipAddress'] : [])];
  return [...common, ...(isNew ? ['ipAddress'] : [])];
}

export default [
  get(path('GET/getEnergyCategoryMenu'), ({ store }) => {
    // Only nodes of type EM count as meters here, though the tree below may hold other nodes. With
    // 5 of them and 4 linked, the counts are 4 and 1.
    const meters = energyNodes(store).filter(({ form }) => form.auxiliaryType === 'EM');
    const online = meters.filter(isLinked).length;
    return {
      smartElectMeter: {
        onlineCount: String(online),
        offlineCount: String(meters.length - online),
        child: below(store, plantId).map((node) => meterOf(store, node)),
      },
      waterElectricitySystem: { systemList: systemsOf(store, 'WEM') },
      airSupplySystem: { systemList: systemsOf(store, 'ACM', 'AC') },
      materialSupplySystem: { systemList: systemsOf(store, 'AM') },
    };
  }),

  get(path('GET/getEnergyOrganization'), (call) => {
    const { store } = call;
    const node = nodeOf(call);
    const { form, parentId, part } = node;
    // A node without a known typeId has no energy type, and then its part is sent in that field.
    const [, typeName, energyType] = dataType(form.typeId);
    // The works are not in the list of nodes, so for a child of plantId no parent is found and the
    // name of the works is used instead. A system under 0 gets an empty name.
    const parent = energyNodes(store).find(({ id }) => id === parentId);
    const chillers: Partial<Record<Part, string>> = { coldWater: 'CWM', iceWater: 'IWM' };
    return {
      ...figures(store, node),
      ...form,
      organId: node.id,
      parentId,
      parentName: parent ? nameOf(parent) : parentId === plantId ? store.names.works : '',
      typeName,
      energyType: energyType ?? part,
      energyTypeByLanguage: part ? dataNames[part] : '',
      relativeEquipmentName: machineOf(store, form.relativeEquipmentId)?.name ?? '',
      childAuxiliaryType: part && chillers[part],
    };
  }),

  get(path('GET/getEquipmentNameByAuxiliaryType'), (call) => {
    const names: Record<string, string> = { EM: '智能电表', WEM: '水电系统', ACM: '供气系统', AC: 'PLC供气系统', AM: '供料系统' };
    // The suggested name ends in the number of all nodes plus one, not of those of this type: with
    // 14 nodes, a new meter is offered the number 15.
    return `${inLanguage(call, names[call.need('auxiliaryType')])} ${energyNodes(call.store).length + 1}`;
  }),

  post(path('POST/insertEnergyOrganization'), (call) => {
    const nodes = energyNodes(call.store);
    // The parent and the empty form only hold the place until write fills them in.
    const node: EnergyNode = { id: nextAfter('', nodes, 'id'), parentId: '0', form: {} };
    for (const name of ['agreement', 'stationCode']) call.need(name);
    write(call, node, fieldsOf(call.need('auxiliaryType'), true));
    // The node joins the list last, so a demand that fails in write does not leave a half-filled
    // node in the tree.
    nodes.push(node);
  }),
  post(path('POST/editEnergyOrganization'), (call) => write(call, nodeOf(call), fieldsOf(call.need('auxiliaryType'), false))),
  post(path('POST/deleteEnergyOrganization'), (call) => {
    const nodes = energyNodes(call.store);
    // The children go first, each with all that is under it. below returns a new array, so taking
    // nodes out of the list does not upset the loop that is running over them.
    const remove = (node: EnergyNode) => {
      for (const child of below(call.store, node.id)) remove(child);
      nodes.splice(nodes.indexOf(node), 1);
    };
    remove(nodeOf(call));
  }),
  post(path('POST/editEquipmentArea'), (call) => {
    const { form } = nodeOf(call);
    form.organizationName = call.need('organizationName');
    // Without an equipmentId the link is cleared. Other nodes with the same link keep theirs,
    // unlike in write.
    form.relativeEquipmentId = call.params.equipmentId ?? '';
  }),

  // What the forms choose from.
  get(path('GET/getElectCatalog'), ({ store }) => [
    catalogue(store, { id: plantId, parentId: '', form: { organizationName: store.names.works } }),
  ]),
  get('v1/GET/getPlatformEnergyType', ({ need }) =>
    (dataTypes[need('auxiliaryType')] ?? []).map(([typeId, typeName, energyType]) => ({ typeId, typeName, energyType })),
  ),
  get(path('GET/getEquipmentListByRelative'), ({ store, plant }) => {
    // The nodes are those of the whole store, so this marks a machine as bound wherever in the
    // tree its meter hangs.
    const bound = new Set(energyNodes(store).map(({ form }) => form.relativeEquipmentId));
    return plant.machines.map(({ id, name, no }) => ({
      equipmentId: id,
      equipmentName: name,
      equipmentNum: no,
      relativeStatus: bound.has(id) ? '1' : '0',
    }));
  }),
  get(path('GET/getRelativeEquipmentOption'), (call) =>
    below(call.store, nodeOf(call).id).map((meter) => ({ equipmentId: meter.id, equipmentName: nameOf(meter) })),
  ),

  get('v1/GET/getStatMachineEnergy', ({ plant, store, need }) => {
    const machine = plant.machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');
    const { between } = dice(machine.id, 'energy use');
    // This is a percentage of the total, so the heating and driving shares add up to 100.
    const heating = machine.type === 'IMM' ? between(28, 45) : 0; // only there, something melts
    // The seven days end with yesterday: n = 0 is today less 7 days, n = 6 is today less 1. Today
    // is left out, as it is not over yet.
    const days = Array.from({ length: 7 }, (_, n) => store.clock.today - (7 - n) * day).map((from) => {
      const { working, waiting } = energyOf(machine, [{ from, to: from + day }]);
      return { name: toMinute(from).slice(5, 10), auto: working, other: waiting };
    });
    const auto = sum(days.map((one) => one.auto));
    const other = sum(days.map((one) => one.other));
    // The sum is formed before || applies, so a week without any energy divides by 1 and gives a
    // share of 0. With 30 running and 10 waiting the share is 75, and the other one 25.
    const share = (auto / (auto + other || 1)) * 100;
    const tasks = runningOn(machine);
    // Only the runs of the first running task count, and a run without an end lasts until now.
    // Without a task there are no periods to add up.
    const times = tasks[0]?.runs.map(({ from, to = store.clock.now() }) => ({ from, to })) ?? [];
    const ofProducts = energyOfAll([machine], times);
    // Pieces times the weight of one, over 1000: 400 finished pieces of 25 make 10 kilograms. All
    // running tasks are added up here.
    const kilograms = sum(tasks.map(({ product, finished }) => (finished * weightsOf(product).piece) / 1000));
    // Rounding happens only here, so the sums above use exact figures. A total of 200 with 30
    // percent heating gives 140.0 for driving and 60.0 for heat. Energy per kilogram divides by 1
    // when nothing has been finished yet.
    return {
      macName: machine.name,
      driveEnergy: (((auto + other) * (100 - heating)) / 100).toFixed(1),
      heatEnergy: (((auto + other) * heating) / 100).toFixed(1),
      autoEnergy: auto.toFixed(1),
      standyEnergy: other.toFixed(1),
      productEnergy: ofProducts.toFixed(1),
      specificEnergyConsumption: (ofProducts / (kilograms || 1)).toFixed(2),
      sevenDayData: days.map(({ name, ...one }) => ({ name, autoValue: one.auto.toFixed(1), noAutoValue: one.other.toFixed(1) })),
      heatEnergyRatio: heating.toFixed(1),
      driveEnergyRatio: (100 - heating).toFixed(1),
      autoEnergyRatio: share.toFixed(1),
      noAutoEnergyRatio: (100 - share).toFixed(1),
    };
  }),
];
