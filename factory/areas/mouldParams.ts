/*
 * Serves the parameter files of moulds: a paged list, the details of one, and the sending of one
 * to a machine. The files are not stored anywhere; they are made up from the moulds of the IMM
 * plant, one for each. Sending moves no data: it sets a counter for the machine to zero, and each
 * later question about the result raises that counter until the answer is success. So a question
 * about a machine that was never sent a file is refused.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Machine } from '../store/Machine';
import type { Store } from '../store/Store';
import { kept } from '../store/Store';

/** All parameters of a mould in one file, as new machines upload them. */
const files = kept(({ plants, people, openedAt, names }: Store) =>
  plants.IMM.moulds.map((mould, n) => {
    const { pick, whole } = dice('mould parameters', mould.id);
    // Each file is 0.7 days older than the one before, so the fourth (n = 3) dates from 2.1 days
    // before the opening. Machines are dealt out in steps of seven, wrapping round at the end of
    // the list, and every third file, from the first on, carries the remark.
    return {
      id: `MP${mould.id}`,
      name: `${mould.no} ${mould.product.name}`,
      fileName: `${mould.no}.mpf`,
      size: whole(40, 900),
      by: pick(people).name,
      at: openedAt - n * 0.7 * day,
      machine: plants.IMM.machines[(n * 7) % plants.IMM.machines.length]!,
      remark: n % 3 ? '' : names.mouldParameterNote,
    };
  }),
);

const fileOf = ({ store, need }: Call) => files(store).find(({ id }) => id === need('mdParamId')) ?? refuse('模参文件不存在');
const row = ({ id, name, by, at, machine }: ReturnType<typeof fileOf>) => ({
  mdParamId: id,
  mdParamName: name,
  uploadUserName: by,
  uploadTime: toMinute(at),
  machineId: machine.id,
  machineName: machine.name,
});

const machineOf = ({ plant, need }: Call): Machine =>
  plant.machines.find(({ id }) => id === need('machineId')) ?? refuse('设备不存在');

/** How often the app has asked how far a file is that was sent to a machine. */
const asked = kept(() => new Map<string, number>());
/** Machines whose box still holds a file. */
export const fullBoxes = kept(() => new Set<string>());
const answerTime = 300;

export default [
  get(
    'v1/GET/mdParamList',
    ({ store, need, params }) =>
      new Page(
        files(store)
          .filter(({ name }) => name.includes(params.name ?? ''))
          .map(row),
        need('pageIndex'),
        Number(need('pageSize')),
      ),
  ),
  get('v1/GET/mdParamDetail', (call) => {
    const file = fileOf(call);
    const { fileName, size, remark, machine } = file;
    return { ...row(file), fileName, fileId: `${file.id}F`, fileSize: `${size}KB`, remark, machineType: machine.model };
  }),
  /** "1" lets the user choose the machine. */
  get('v1/GET/getMoldParamFileSet', () => '1'),

  get('v1/GET/getAlikeMachineTypeForMdParam', (call) => {
    const machine = machineOf(call);
    // The chosen machine is left out here because it is put in front of the others below, where it
    // alone gets status 1.
    const alike = call.plant.machines.filter((one) => one.model === machine.model && one !== machine);
    return [machine, ...alike].map((one) => ({
      machineId: one.id,
      machineName: one.name,
      machineType: one.model,
      status: one === machine ? 1 : 0,
    }));
  }),
  get('v1/GET/getTransFileStatus', (call) => ({ status: fullBoxes(call.store).has(machineOf(call).id) ? '1' : '0' })),
  post('v1/POST/distributeMdParam', (call) => {
    // Called only for its refusal: an unknown file must not start a count.
    fileOf(call);
    asked(call.store).set(machineOf(call).id, 0);
  }),
  get('v1/GET/getDistributeResult', async ({ store, need }) => {
    // The counts 0, 1 and 2 answer 30%, 60% and 90%, and from 3 on the answer is success. The
    // entry stays after that, so further questions also get success until the next sending sets it
    // back to 0.
    const count = asked(store).get(need('machineId')) ?? refuse('没有下发中的文件');
    // Raised before the wait, so that a question that comes in meanwhile already finds the next
    // count.
    asked(store).set(need('machineId'), count + 1);
    await new Promise((done) => setTimeout(done, answerTime));
    return count < 3 ? { state: 'continue', process: `${(count + 1) * 30}%` } : { state: 'success' };
  }),
];
