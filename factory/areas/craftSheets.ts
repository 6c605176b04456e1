/*
 * Serves the parameter sheets of machines, inspection items and mould trials, and follows a
 * machine while it sends its parameters. An item shows the sheet of its machine until one is
 * stored for it, by saving or by reading the machine anew. Sending has to be requested first; the
 * status questions then move it forward step by step, and the last step replaces the machine's
 * sheet.
 */
import { type Call, get, post, refuse } from '../area';
import { keptSheet } from '../store/backups';
import { readMachine, setSheet, type Sheet, sheetOf, sheetTypeOf } from '../store/craftSheets';
import type { Machine } from '../store/Machine';
import { kept } from '../store/Store';
import { itemOf } from './inspections';
import { trialItemOf, trialMachineOf } from './mouldTrials';

const machineOf = ({ plant }: Call, id: string) => plant.machines.find((one) => one.id === id) ?? refuse('设备不存在');

/** One operation a kind of machine. */
const operations: Record<string, string> = { '0': '', '1': 'VKO', '2': 'DV', '3': 'SSJ', '4': 'OPC' };
/**
 * Makes the route for one kind of machine: type '2' answers getCurrentProcessDV, while type '0'
 * adds nothing to the name.
 */
const current = (type: string) =>
  get(`v2/GET/getCurrentProcess${operations[type]}`, (call) => {
    const { backupId, deviceId } = call.params;
    // A backup goes before the machine; its kind is not compared with that of the route.
    if (backupId !== undefined) return keptSheet(call.store, backupId) ?? refuse('备份不存在');
    const machine = machineOf(call, deviceId ?? call.need('deviceId'));
    if (sheetTypeOf(machine) !== type) refuse('设备的工艺类型不符');
    return sheetOf(call.store, machine);
  });

/** How far machines have come with sending their parameters. */
const steps = kept(() => new Map<string, number>());
const last = 7;

/** Items that have parameters of their own, by their ids; the others show those of their machine. */
const itemSheets = kept(() => new Map<string, Sheet>());
const itemKeys: Record<string, string> = { '0': 'normal', '1': 'vko', '2': 'dv', '3': 'qztr', '4': 'opc' };
/**
 * The sheet stands under a key that depends on the kind of machine, so the answer has exactly one
 * entry.
 */
const ofItem = (call: Call, machine: Machine) => ({
  [itemKeys[sheetTypeOf(machine)]!]: itemSheets(call.store).get(call.need('itemId')) ?? sheetOf(call.store, machine),
});
function saveItem(call: Call) {
  const itemId = call.need('itemId');
  // Takes the first value, whatever its key, as ofItem works out the key again from the machine.
  const [sheet] = Object.values(JSON.parse(call.need('dataJson')) as Record<string, Sheet>);
  itemSheets(call.store).set(itemId, sheet!);
  return { itemId };
}
export default [
  ...Object.keys(operations).map(current),

  post('v2/POST/requestServerBackBoxData', (call) => {
    const { id } = machineOf(call, call.need('deviceId'));
    if (call.need('cancel') === '1') steps(call.store).delete(id);
    else steps(call.store).set(id, -1);
  }),
  get('v2/GET/getServerBackupBoxDataFlowStatus', (call) => {
    const machine = machineOf(call, call.need('deviceId'));
    const before = steps(call.store).get(machine.id);
    // Nothing was requested, or it was cancelled: the answer has no status at all.
    if (before === undefined) return {};
    // The answers run 0, 1, 2, 3, 4 and then 7; from there it stays at 7.
    const step = before === 4 ? last : Math.min(before + 1, last);
    steps(call.store).set(machine.id, step);
    // Reads the machine only on arriving at the last step. Further questions at 7 leave the sheet
    // as it is.
    if (step === last && before !== last) setSheet(call.store, machine, readMachine(call.store, machine, call.store.clock.now()));
    return { flowStatus: String(step) };
  }),

  get('inspection/v2/GET/getManufactureParamsByItemId', (call) => ofItem(call, itemOf(call).sheet.task.machine)),
  post('inspection/v2/POST/saveItemManufactureParams', (call) => {
    const { item } = itemOf(call);
    item.conclusion = '1';
    return saveItem(call);
  }),
  get('moldTest/v1/GET/getManufactureParamsByItemId', (call) => ofItem(call, trialMachineOf(call))),
  get('moldTest/v1/GET/getNewManufactureParams', (call) => {
    const machine = trialMachineOf(call);
    // Must be stored before ofItem is called, which would otherwise give the item's former sheet
    // or the machine's.
    itemSheets(call.store).set(call.need('itemId'), readMachine(call.store, machine, call.store.clock.now()));
    return ofItem(call, machine);
  }),
  post('moldTest/v1/POST/saveItemManufactureParams', (call) => {
    trialItemOf(call).item.conclusion = '1';
    return saveItem(call);
  }),
];
