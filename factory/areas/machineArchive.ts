/*
 * Keeps the archive of machines: searching, reading, adding, changing and deleting them, and what
 * their forms can choose from. A machine's form is the computed usualForm with machine.written
 * laid over it; write stores there what a request sends, and recordOf reads the merged form and
 * adds names to its ids. The lists in store.plants are shared by these requests. New machines are
 * filled by write before they join a list, and a blank name is what marks them as new.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { Machine } from '../store/Machine';
import { mainStations } from '../store/mainStations';
import { type Group, type OtherMachine, plantTypes } from '../store/Plant';
import { customsOf, keysOf } from '../store/sentForms';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';

/**
 * The two kinds are told apart with instanceof Machine; an OtherMachine has no ledger or tasks to
 * ask.
 */
type Archived = Machine | OtherMachine;
const toDay = (time: number) => toMinute(time).slice(0, 10);
const nameOf = (all: { id: string; name: string }[], id?: string) => all.find((one) => one.id === id)?.name;

/**
 * The ids come from the place in names.controllers, K1 for the first, and written forms can keep
 * them; putting a maker in the middle would shift the ids after it.
 */
const makersOf = ({ names }: Store) => names.controllers.map(([name, types], n) => ({ id: `K${n + 1}`, name, types }));
const opcTypes = ['OPC-120T', 'OPC-250T', 'OPC-450T'].map((name, n) => ({ id: `P${n + 1}`, name }));
/** Where a CNC machine with two workbenches counts its pieces. */
export const countingAddresses = ['O9001', 'O9002'].map((name, n) => ({ id: `A${n + 1}`, name, no: `#${500 + n}` }));

/**
 * The Map leaves one entry per id for work centres that several routes share.
 */
const workCentresOf = ({ plants }: Store) => [
  ...new Map(plants.ASSEMBLY.routes.flatMap(({ workCentres }) => workCentres).map((one) => [one.id, one])).values(),
];

/** What the forms of all plant types show of a machine that has not been changed yet, under the names that they send. */
function usualForm(store: Store, machine: Archived): Record<string, string> {
  const { clock, plants, names } = store;
  const makers = makersOf(store);
  // The form is computed anew at each reading and so depends on dice giving the same numbers for
  // the same id and word.
  const { whole, pick, chance } = dice(machine.id, 'archive');
  const bought = clock.today - whole(300, 3000) * day;
  const common = {
    site: names.site,
    workShop: machine.group.name,
    supplier: pick(names.machineMakers),
    supplierContact: `0512-6800${whole(1000, 9999)}`,
    produceDate: toDay(bought - 60 * day),
    purchaseDate: toDay(bought),
    comments: '',
    stopSign: '1',
    isFourG: '0',
    stationCode: `DA-00${whole(1, 3)}`,
  };
  // The last two characters of the id as a number: 7 for an id ending in 07. An id such as IN3
  // ends in N3, which is not a number, and gets 1, as does 00.
  const place = Number(machine.id.slice(-2)) || 1;
  if (!(machine instanceof Machine)) {
    const isAuxiliary = ['4', '5', '6'].includes(machine.kind ?? '');
    return {
      ...common,
      stationCode: '',
      customs: '',
      otherEqType: machine.kind ?? '',
      isOnline: isAuxiliary ? '1' : '0',
      pickCardId: isAuxiliary ? `ZA${whole(100_000, 999_999)}` : '',
      relateMachineId: isAuxiliary ? plants.IMM.machines[whole(0, 9)]!.id : '',
      online: '0',
      connectWay: '',
      pLineId: '',
    };
  }
  // IMM machines at places 1, 4, 7 and so on are connected by OPC. They get the first maker, and
  // the others pick from the rest, so that maker is not used elsewhere here.
  const isOpc = machine.type === 'IMM' && place % 3 === 1;
  const workCentres = workCentresOf(store);
  const maker = isOpc ? makers[0]! : pick(makers.slice(1));
  // At each fourth place staging is '2' and processRecordType 'A1'; place 8 gives 8 % 4 = 0 and so
  // both. A packing machine gets the last work centre, the others one of those before it.
  return {
    ...common,
    customs: JSON.stringify([{ key: 'custom1', name: names.fields.asset, type: '0', value: `ZC-${machine.id}`, enabled: '1' }]),
    acquisitionCode: `ZA${whole(100_000, 999_999)}`,
    connectWay: isOpc ? '5' : '1',
    typeId: isOpc ? 'P1' : '',
    ip: isOpc ? `192.168.10.${place + 20}` : '',
    controllerVendor: maker.id,
    controllerType: maker.types[0]!,
    serialNumber: `SN${whole(10_000_000, 99_999_999)}`,
    version: `V${whole(1, 4)}.${whole(0, 9)}`,
    showOrder: String(place),
    cutSheet: chance(0.5) ? '1' : '0',
    ratio: '5',
    staging: place % 4 ? '1' : '2',
    processRecordType: place % 4 ? '' : 'A1',
    workCenterId: (machine.kind === 'packing' ? workCentres.at(-1)! : pick(workCentres.slice(0, -1))).id,
    stateFountain: '1',
    workJudgeInterval: '5',
    statusMachineId: '',
  };
}

/** What the archive knows of a machine, under the names that its form sends. */
export const formOf = (store: Store, machine: Archived) => ({ ...usualForm(store, machine), ...machine.written });

/** The same as it is read: ids come with their names. */
function recordOf(store: Store, machine: Archived) {
  const { plants } = store;
  const form = formOf(store, machine);
  // controllerVendor may hold an id, as usualForm gives it, or a name, so both are compared.
  const maker = makersOf(store).find(({ id, name }) => [id, name].includes(form.controllerVendor ?? ''));
  const { no, name, model, picture, group } = machine;
  // The named fields override those of the form: controllerVendor turns from id into name, and
  // version moves to handVersion. hasSetParam '0' shows as paramsConfigStatus '1', everything else
  // as '2'.
  return {
    ...form,
    machineSN: no,
    machineName: name,
    machineType: model,
    deviceModel: model,
    picUrl: picture,
    groupId: group.id,
    groupName: group.name,
    stationName: mainStations(store).find(({ code }) => code === form.stationCode)?.name,
    controllerVendor: maker?.name,
    controllerVendorId: maker?.id,
    controllerTypeId: form.controllerType,
    version: '',
    handVersion: form.version,
    stagingName: '',
    processRecordValue: nameOf(countingAddresses, form.processRecordType),
    workCenterName: nameOf(workCentresOf(store), form.workCenterId),
    statusMachineName: nameOf(plants.ASSEMBLY.otherMachines, form.statusMachineId),
    relateMachineName: nameOf(plants.IMM.machines, form.relateMachineId),
    pLineInfoVOS: plants.ASSEMBLY.machines
      .filter((line) => form.pLineId?.split(',').includes(line.id))
      .map((line) => ({ pLineId: line.id, pLineNo: line.no, pLineName: line.name })),
    customVo: customsOf(form.customs),
    insertTime: form.insertTime ?? form.purchaseDate,
    hasSetParam: form.hasSetParam ?? '1',
    addDate: form.insertTime ?? form.purchaseDate,
    paramsConfigStatus: form.hasSetParam === '0' ? '1' : '2',
  };
}

/**
 * Serves as the group of a machine being added, and for a groupId that no group has.
 */
const noGroup: Group = { id: '0', name: '' };
/** How many machines forms have added. */
const added = kept(() => ({ count: 0 }));

/** What has to be said of a machine depends on how it is connected: by net, cable or I/O, by PLC, by OPC ("5"), or not at all ("3"). */
function requiredOf({ type, params: { connectWay = '' } }: Call, machine: Archived) {
  if (!(machine instanceof Machine)) return type === 'ASSEMBLY' ? ['machineSN', 'online'] : ['machineSN'];
  if (type === 'ASSEMBLY') return [];
  // For instance, IMM with connectWay '5' needs connectWay, acquisitionCode, machineType and ip;
  // CNC with '1' needs acquisitionCode, controllerVendor and controllerType beside connectWay; '3'
  // needs nothing more.
  return [
    'connectWay',
    ...(connectWay === '3' ? [] : type === 'IMM' ? ['acquisitionCode', 'machineType'] : ['acquisitionCode']),
    ...(connectWay === '5' ? ['ip'] : []),
    ...('012'.includes(connectWay) ? ['controllerVendor', 'controllerType'] : []),
  ];
}

/** What is not sent stays as it was; a new machine has nothing else. */
function write(call: Call, machine: Archived) {
  const { store, plant, need, params } = call;
  for (const name of requiredOf(call, machine)) need(name);
  const before = formOf(store, machine);
  // Has to be read before the name is set below. Both routes that add machines create them with a
  // blank name.
  const isNew = !machine.name;
  // Only names that the form already has are taken from the request; others are ignored here.
  const sent = Object.fromEntries(Object.entries(before).map(([name, value]) => [name, params[name] ?? (isNew ? '' : value)]));
  // Another connectWay or typeId puts hasSetParam back to '0', as for a new machine.
  const isConnectedAnew = ['connectWay', 'typeId'].some((name) => (before[name] ?? '') !== (sent[name] ?? ''));
  machine.written = {
    ...sent,
    insertTime: isNew ? toDay(store.clock.now()) : (before.insertTime ?? before.purchaseDate ?? ''),
    hasSetParam: isNew || isConnectedAnew ? '0' : (before.hasSetParam ?? '1'),
  };
  machine.no = params.machineSN ?? machine.no;
  machine.name = need('machineName');
  machine.model = params.machineType ?? params.deviceModel ?? machine.model;
  // No images parameter keeps the picture, while one without keys removes it.
  if (params.images !== undefined) machine.picture = keysOf(params.images) || undefined;
  // Without groupId the machine keeps its group; an id found in neither list gives noGroup.
  machine.group =
    [...plant.groups, ...plant.otherGroups].find(({ id }) => id === (params.groupId ?? machine.group.id)) ?? noGroup;
}

const plantsOf = ({ store }: Call) => plantTypes.map((type) => store.plants[type]);
/**
 * Searches the machines of all plant types, monitored or not, whatever type the call has.
 */
const machineOf = (call: Call): Archived =>
  plantsOf(call)
    .flatMap(({ machines, otherMachines }) => [...machines, ...otherMachines])
    .find(({ id }) => id === call.need('machineId')) ?? refuse('设备不存在');

function remove<T>(all: T[], one: T) {
  // Compares by identity. The check matters because the deleting routes try the lists of all
  // plants: with -1, splice would take the last machine of each list that lacks this one.
  const place = all.indexOf(one);
  if (place >= 0) all.splice(place, 1);
}

/** How well the box of a machine is heard; of what is not connected, nothing is. */
function signalOf(store: Store, machine: Archived) {
  if (formOf(store, machine).connectWay === '3') return {};
  // A higher level means a weaker signal: 0 gives 95%, and each step takes off 22, so 3 gives 29%.
  const level = dice(machine.id, 'signal').whole(0, 3);
  return { signalLevel: String(level), signalStrength: `${95 - level * 22}%` };
}
const textOf = ({ name, no, model }: Archived) => `${name} ${no} ${model}`.toLowerCase();
const rowOf = (store: Store, machine: Archived) => ({
  machineId: machine.id,
  machineName: machine.name,
  machineSN: machine.no,
  machineType: machine.model,
  picUrl: machine.picture,
  ...signalOf(store, machine),
});

/** The paths of an operation about monitored machines, by the versions that the plant types have. */
const monitored = (operation: string, imm: string, cnc: string, assembly: string) =>
  `{${imm},nimbra_cnc_info_manage/{${cnc}/cnc,${assembly}/assembly}}/${operation}`;
/**
 * For assembly the name differs: GET/getOtherDeviceDetail has GET/getAssemblyOtherDeviceDetail
 * beside it.
 */
const other = (operation: string) => `v2/{${operation},${operation.replace('Other', 'AssemblyOther')}}`;

export default [
  get(monitored('GET/getAddDevicePermission', 'v2', 'v1', 'v1'), () => ({ havePermission: '1' })),
  get(monitored('GET/getDeviceList', 'v2', 'v1', 'v2'), ({ store, plant, params: { keyword = '' } }) => {
    const found = (machines: Archived[]) =>
      machines
        // A scanned label names its machine by the id.
        .filter((machine) => keyword.includes(`"${machine.id}"`) || textOf(machine).includes(keyword.toLowerCase()))
        .map((machine) => rowOf(store, machine));
    return { monitor: found(plant.machines), other: found(plant.otherMachines) };
  }),

  get(monitored('GET/getMonitorDeviceDetail', 'v3', 'v2', 'v3'), (call) => recordOf(call.store, machineOf(call))),
  post(monitored('POST/addMonitorDevice', 'v3', 'v2', 'v3'), (call) => {
    const { plant, type, store } = call;
    // The count is shared with addOtherDevices and is not lowered by deleting, so no number comes
    // twice: IN1 may be followed by OIN2.
    const id = `${type[0]}N${++added(store).count}`;
    const machine = new Machine(plant.ledger, id, '', '', type, noGroup, undefined, true);
    // Before the push, so that a refused form leaves no machine in the list.
    write(call, machine);
    plant.machines.push(machine);
  }),
  post(monitored('POST/updateMonitorDevice', 'v3', 'v2', 'v3'), (call) => write(call, machineOf(call))),
  post(monitored('POST/deleteMonitorDevice', 'v2', 'v1', 'v2'), (call) => {
    const machine = machineOf(call);
    // States are compared as text, which works while they are single digits. Tasks in '3' or above
    // do not hold the machine; an OtherMachine has no tasks to check.
    if (machine instanceof Machine && machine.tasks.some(({ state }) => state < '3')) refuse('设备有未完成的任务单，不能删除');
    for (const { machines } of plantsOf(call)) remove<Archived>(machines, machine);
  }),

  get(other('GET/getOtherDeviceDetail'), (call) => recordOf(call.store, machineOf(call))),
  post(other('POST/addOtherDevices'), (call) => {
    const { plant, type, params, store } = call;
    const id = `O${type[0]}N${++added(store).count}`;
    const machine: OtherMachine = { id, no: '', name: '', model: '', group: noGroup, picture: '', kind: params.otherEqType };
    write(call, machine);
    plant.otherMachines.push(machine);
  }),
  post(other('POST/updateOtherDevice'), (call) => write(call, machineOf(call))),
  post(other('POST/deleteOtherDevice'), (call) => {
    const machine = machineOf(call);
    for (const { otherMachines } of plantsOf(call)) remove<Archived>(otherMachines, machine);
  }),

  // What a machine can be described with.
  get(monitored('GET/getController', 'v3', 'v1', 'v1'), ({ store }) =>
    makersOf(store).map(({ id, name, types }) => ({
      controllerVendorId: id,
      controllerVendor: name,
      controllerTypeData: types.map((type) => ({ controllerTypeId: type, controllerType: type })),
    })),
  ),
  get(monitored('GET/getDeviceType', 'v2', 'v1', 'v1'), ({ store }) => {
    const listed = (brands: Record<string, string[]>) =>
      Object.fromEntries(Object.entries(brands).map(([brand, names]) => [brand, names.map((type) => ({ type }))]));
    // Keeps the nesting by kind and brand and wraps each model name in an object with a type
    // field.
    return Object.fromEntries(Object.entries(store.names.machineModels).map(([kind, brands]) => [kind, listed(brands)]));
  }),
  get('v2/GET/getDeviceTypeForOPC', ({ need }) => {
    if (need('typeName') !== 'OPC') return [];
    return opcTypes.map(({ id, name }) => ({ typeId: id, typeName: name }));
  }),
  get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkCenterList', ({ store }) =>
    workCentresOf(store).map(({ id, name }) => ({ workCenterId: id, workCenterName: name })),
  ),

  // What a machine was used for, the latest first.
  get('v1/GET/getMachineDetailedList', (call) => {
    const machine = machineOf(call);
    // An OtherMachine has no ledger, so its page is empty. toSorted below copies the runs and
    // leaves this array in its order.
    const runs = machine instanceof Machine ? machine.ledger.runs({ machine }) : [];
    const rows = runs
      .toSorted((a, b) => b.from - a.from)
      .map(({ from, task: { no, product, operator } }) => {
        const [timeYM, timeHM] = toMinute(from).split(' ');
        const type = inLanguage(call, `上机生产：${product.name} ${no}`);
        return { timeYM, timeHM, type, operationName: operator.name };
      });
    return new Page(rows, call.need('page'), 10);
  }),
];
