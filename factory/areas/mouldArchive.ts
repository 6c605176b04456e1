/*
 * Keeps the archive of moulds: their forms, marks and history. A shown record is built in layers:
 * usualForm works out values for a mould, what was written in forms goes over them, and figures
 * from the ledger go on top. New and changed moulds both pass through write, which puts most
 * fields into mould.written but sets number, life and position on the mould itself. Marks are
 * split in the same way, the first in mould.status and the others in mould.written.
 */
import { type Call, get, Page, post } from '../area';
import { canHold, coresOf, mouldGroup, mouldName, mouldPictures, shotsOf, writeShots } from '../store/catalogue';
import { day, hour, second, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { weightsOf } from '../store/materials';
import { nextAfter } from '../store/numbers';
import type { Mould, Plant } from '../store/Plant';
import { customsOf, keysOf, namedIn } from '../store/sentForms';
import type { Store } from '../store/Store';
import { inLanguage } from '../words';
import { mouldOf, mouldStates, movements, stateOf } from './moulds';

/**
 * Makes numbers into text, so that worked-out values have the same type as those sent in forms.
 */
const texts = (values: Record<string, string | number>) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, String(value)]));

/** What its form shows of a mould that has not been changed yet. */
function usualForm({ clock, names }: Store, { machines }: Plant, mould: Mould) {
  const { whole, pick } = dice(mould.id, 'form');
  const [length, width, thickness] = [whole(30, 60) * 10, whole(25, 50) * 10, whole(25, 45) * 10];
  const models = machines.filter((machine) => canHold(machine, mould.product)).map(({ model }) => model);
  // Sorted by the number that a model starts with, as by text "120T" would come before "90T". The
  // first is then the smallest machine that can hold the mould and gives clampTons; if none can,
  // parseInt yields NaN and the field stays empty.
  const tons = [...new Set(models)].sort((a, b) => parseInt(a, 10) - parseInt(b, 10));
  return {
    output: mould.product.pieces,
    applicableModel: tons.join('/'),
    moldSize: `${length}×${width}×${thickness}`,
    customer: '',
    standardPeriod: mould.product.cycle,
    beginUse: toMinute(clock.today - whole(200, 1500) * day).slice(0, 10),
    moldWeight: whole(180, 900),
    clampTons: parseInt(tons[0] ?? '', 10) || '',
    moldLength: length,
    moldWidth: width,
    moldThick: thickness,
    toraTrip: whole(40, 90),
    openTrip: whole(200, 420),
    waterWeight: (weightsOf(mould.product).sprue * mould.product.pieces).toFixed(1),
    drawingNo: `DWG-${mould.no}`,
    moldSupplier: pick(names.mouldMakers),
    moldBar: `6901${mould.id.padStart(8, '0')}`,
    comments: '',
    customs: JSON.stringify([{ key: 'custom1', name: names.fields.asset, type: '0', value: `ZC-M${mould.id}`, enabled: '1' }]),
  };
}

function recordOf(call: Call, mould: Mould) {
  const { store, plant } = call;
  const { no, life, position, tools, written } = mould;
  const shots = shotsOf(plant, mould);
  const lastUse = plant.ledger.runs({ mould }).at(-1);
  // Written values win, even empty ones: a field that was cleared stays empty and does not fall
  // back on the usual value.
  const form = texts({ ...usualForm(store, plant, mould), ...written });
  const group = mouldGroup(plant, mould);
  // The form is spread first so that the fields below replace any of the same name in it. Time on
  // the machine is shots times cycle: 1200 shots of 30 seconds are 36000 seconds, shown as 10
  // hours. The remaining life stops at 0 when a mould has outlived its planned shots.
  return {
    ...form,
    moldNo: no,
    moldName: mouldName(mould),
    allMoldPic: mouldPictures(mould).join(),
    groupId: group?.id ?? '0',
    groupName: group?.name,
    status: stateOf(store, mould),
    totalOnboardTime: inLanguage(call, `${Math.round((shots * mould.product.cycle * second) / hour)}小时`),
    lastOperateTime: toMinute(lastUse ? (lastUse.to ?? store.clock.now()) : plant.ledger.since - day),
    worknum: String(shots),
    lifecycle: String(life),
    remainingDieLife: String(Math.max(life - shots, 0)),
    mouren: coresOf(mould),
    location: position,
    customVo: customsOf(form.customs),
    moldInstallTools: tools,
    attachmentList: store.names.mouldFiles.map((name, n) => ({
      attachmentID: `${9000 + n}`,
      attachmentName: name,
      fileName: name,
    })),
  };
}

/**
 * Names of the fields that a form may write. Taking them from usualForm means that a field added
 * there can be written without a change here.
 */
const fieldsOf = ({ store, plant }: Call, mould: Mould) => [
  'moldName',
  'mouren',
  'groupId',
  ...Object.keys(usualForm(store, plant, mould)),
];
/** What is not sent stays as it was. */
function write(call: Call, mould: Mould) {
  const { plant, need, params } = call;
  // Asked for before the first assignment, so a form that lacks one of them changes nothing.
  for (const name of ['moldName', 'output']) need(name);
  Object.assign(mould.written, namedIn(params, fieldsOf(call, mould)));
  if (params.images !== undefined) mould.written.images = keysOf(params.images);
  mould.no = need('moldNo');
  // Has to follow the writing of the images, because the cover picture is taken from the mould as
  // it now stands.
  mould.picture = mouldPictures(mould)[0] ?? '';
  // Compared with undefined so that "0" is also written and sets the shots to zero.
  if (params.worknum !== undefined) writeShots(plant, mould, Number(params.worknum));
  mould.life = Number(params.lifecycle ?? mould.life);
  mould.position = params.location ?? mould.position;
}

/**
 * Stands in as the product of a mould added by hand. Spreading it copies only the top level, so
 * all such moulds share the arrays for pictures, parts and bought; give a mould a new array rather
 * than changing one of these.
 */
const nothing = {
  id: '',
  no: '',
  name: '',
  material: '',
  color: '',
  cycle: 0,
  pieces: 0,
  weight: 0,
  perBox: 1,
  pictures: [],
  groupId: '',
  parts: [],
  bought: [],
};

/** Those that a mould is in, the first of which counts. */
const marksOf = (store: Store, mould: Mould) => [stateOf(store, mould), ...(mould.written.marks?.split(',') ?? [])];

export default [
  get('v2/GET/getMoldList', ({ store }) =>
    store.plants.IMM.moulds.map((mould) => ({
      moldId: mould.id,
      moldName: mouldName(mould),
      moldNo: mould.no,
      picUrl: mould.picture,
      allMoldPic: mouldPictures(mould).join(),
    })),
  ),
  get('v2/GET/getMoldDetails', (call) => recordOf(call, mouldOf(call))),
  post('v2/POST/addMold', (call) => {
    const { moulds } = call.store.plants.IMM;
    const mould: Mould = {
      id: nextAfter('', moulds, 'id'),
      no: '',
      product: { ...nothing, type: 'IMM', names: call.store.names },
      copy: 1,
      picture: '',
      shotsBefore: 0,
      life: 0,
      tools: [],
      position: '',
      status: call.params.status ?? '0',
      written: {},
    };
    // Blanks every field first, since usual values would otherwise show for a mould whose form
    // left them out. It must run before write, which then puts in what was sent.
    for (const name of [...fieldsOf(call, mould), 'images']) mould.written[name] = '';
    write(call, mould);
    // Added only once write has accepted the form, so a refused one leaves no mould in the list.
    moulds.push(mould);
    return mould.id;
  }),
  post('v2/POST/updateMoldInfo', (call) => write(call, mouldOf(call))),
  post('v2/POST/deleteMold', (call) => {
    const { moulds } = call.store.plants.IMM;
    moulds.splice(moulds.indexOf(mouldOf(call)), 1);
  }),

  get('v2/GET/getMoldStatus', (call) =>
    Object.entries(mouldStates).map(([statusId, status]) => ({ status: inLanguage(call, status), statusId })),
  ),
  get('v2/GET/getMoldStatusNew', (call) => {
    const marks = marksOf(call.store, mouldOf(call));
    return {
      moldStockType: '1',
      status: Object.entries(mouldStates).map(([code, name]) => ({
        status: code,
        statusByLanguage: inLanguage(call, name),
        statusInt: code,
        isSelect: marks.includes(code) ? '1' : '0',
      })),
    };
  }),
  post('v2/POST/moldStatusUpdate', (call) => {
    const mould = mouldOf(call);
    const sent = JSON.parse(call.need('status')) as { status: string; isSelect: string }[];
    // The order sent matters: with '5' and '7' selected, '5' becomes the status and '7' a further
    // mark. With none selected the status is '0' and the marks are empty.
    const [status = '0', ...marks] = sent.filter(({ isSelect }) => isSelect === '1').map((one) => one.status);
    // For these five codes '0' is stored, while the answer still gives the code that was sent.
    mould.status = '12348'.includes(status) ? '0' : status; // what is done with it says these
    mould.written.marks = marks.join();
    return { status };
  }),

  get('v1/GET/getMoldDetailedList', (call) => {
    const { store, need } = call;
    const mould = mouldOf(call);
    // Movements and uses have different fields, so each is wrapped with its time, by which both
    // can be sorted together.
    const moves = movements(store)
      .filter((one) => one.mould === mould)
      .map(({ isOut, time, by, position, remark }) => ({
        time,
        row: {
          moldType: inLanguage(call, isOut ? '出库' : '入库'),
          operationName: inLanguage(call, '操作人'),
          operationDetails: by,
          position,
          remark,
        },
      }));
    // Several products can be made in it at the same time.
    const uses = [...new Map(store.plants.IMM.ledger.runs({ mould }).map((run) => [run.from, run.machine]))].map(
      ([time, machine]) => ({
        time,
        row: {
          moldType: inLanguage(call, '上机'),
          operationName: inLanguage(call, '设备'),
          operationDetails: machine.name,
          workNum: shotsOf(store.plants.IMM, mould, time),
          moldLifeTime: mould.life,
        },
      }),
    );
    // Latest first. The text from toMinute is cut in two: its first ten characters are the day,
    // and the time begins after the separator that follows them.
    const rows = [...moves, ...uses]
      .toSorted((a, b) => b.time - a.time)
      .map(({ time, row }) => ({ ...row, timeYM: toMinute(time).slice(0, 10), timeHM: toMinute(time).slice(11) }));
    return new Page(rows, need('pageIndex'), 10);
  }),
];
