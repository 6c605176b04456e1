/*
 * Answers the machine pickers of the app and the two requests that send a program to a machine and
 * ask how far it has come. The pickers turn the plant's machines into rows through one shared row
 * builder and add marks for a chosen mould or program. Sending keeps a counter by machine id in
 * the store, so the request to distribute has to come before the first question about its result.
 */
import { type Call, get, post, refuse } from '../area';
import { machinesFor } from '../store/catalogue';
import type { Machine } from '../store/Machine';
import type { Plant } from '../store/Plant';
import { isUnderRepair } from '../store/repairs';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';
import { machinesRunning, programsOf } from './chooseProcess';
import { formOf } from './machineArchive';

/**
 * The second machine of this list (n is 1) is the one shown under repair; no state is looked up
 * for it.
 */
const others = ({ otherMachines }: Plant) =>
  otherMachines.map(({ id, no, name }, n) => ({
    machineId: id,
    machineSN: no,
    machineName: name,
    underRepair: n === 1 ? 1 : 0,
    underMaintain: 0,
  }));

const monitored = (store: Store, machine: Machine) => ({
  machineId: machine.id,
  machineName: machine.name,
  machineSN: machine.no,
  machineType: machine.model,
  picUrl: machine.picture,
  underRepair: isUnderRepair(store, machine) ? 1 : 0,
  underMaintain: 0,
});

const lines = ({ plant, store }: Call) => plant.machines.map((machine) => monitored(store, machine));

/** How often the app has asked whether a program has arrived: the machine takes a moment. */
const asked = kept(() => new Map<string, number>());

export default [
  post('nimbra_cnc_info_manage/v1/cnc/POST/distributeProgram', ({ need, store }) => {
    need('programId');
    // Sending again sets the counter back to 0, so the wait starts anew.
    asked(store).set(need('machineId'), 0);
  }),
  get('nimbra_cnc_info_manage/v1/cnc/GET/getDistributeResult', (call) => {
    const { need, store } = call;
    // A count of 0 passes, because ?? catches only a missing entry.
    const count = asked(store).get(need('machineId')) ?? refuse('没有下发中的程序');
    asked(store).set(need('machineId'), count + 1);
    // Counts 0 and 1 answer 'continue' and the third question, at count 2, succeeds. The entry
    // stays, so later questions succeed too.
    return count < 2 ? { state: 'continue' } : { state: 'success', message: inLanguage(call, '下发成功') };
  }),

  get('v2/GET/getDeviceListChoose', ({ store, params }) => {
    const plant = store.plants.IMM;
    const fitting = machinesFor(plant, params.moldId ?? '');
    return {
      monitor: plant.machines.map((machine) => {
        const { connectWay } = formOf(store, machine);
        return {
          ...monitored(store, machine),
          associatedMold: fitting.has(machine) ? 1 : 0,
          ctrlManuf: connectWay === '5' ? 'Sigmatek' : '',
          connectWay,
        };
      }),
      other: others(plant),
    };
  }),
  get('nimbra_cnc_info_manage/v1/{cnc,assembly}/GET/getDeviceListChoose', (call) => {
    const { programId } = call.params;
    if (!programId) return { monitor: lines(call), other: others(call.plant) };
    // Figures made from the position, within 0 to 127 and 0 to 19: n = 4 gives 148 % 128 = 20 and
    // 28 % 20 = 8.
    const room = (n: number) => ({ unusedCapacity: (n * 37) % 128, unusedCatalogue: (n * 7) % 20 });
    const program = programsOf(call.plant).find((one) => one.programId === programId);
    // An unknown program runs nowhere, so its machines are still listed, with associateProgram 0.
    const running = program ? machinesRunning(call.plant, program).map(({ id }) => id) : [];
    const monitor = lines(call).map((machine, n) => ({
      ...machine,
      ...room(n + 1),
      associateProgram: running.includes(machine.machineId) ? 1 : 0,
    }));
    return { monitor };
  }),
  get('nimbra_cnc_info_manage/v1/assembly/GET/getProductionLineByQuery', (call) =>
    lines(call).map((line, n) => ({ ...line, relevanceTdDocRoute: n % 4 === 1 ? 1 : 0 })),
  ),
];
