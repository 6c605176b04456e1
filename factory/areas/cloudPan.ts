/*
 * Runs the disk on which backups of machine parameters are kept: listing, searching, grouping,
 * filing and recommending them for a task. All of it works on one disk object in the store, with a
 * flat list of folders and a flat list of backups, where each folder names its parent and each
 * backup its folder. Reading turns them into rows for the app; adding, renaming, moving and
 * deleting change the disk itself, so the next listing shows it.
 */
import { Answer, type Call, get, Page, post, refuse } from '../area';
import { type Backup, backupDisk, type Folder, newest, recommendedFor, sheetWith } from '../store/backups';
import { toMinute } from '../store/Clock';
import { sheetOf, sheetTypeOf } from '../store/craftSheets';
import { keysOf } from '../store/sentForms';
import type { Task } from '../store/Task';
import { taskOf } from './task';

const backupRow = ({ id, name, by, at, machine, images, task }: Backup) => ({
  backupId: id,
  fileName: name,
  backupPerson: by.name,
  backupDate: toMinute(at),
  productName: task?.product.name,
  macType: sheetTypeOf(machine),
  isImg: images ? 1 : 0,
});
/**
 * Files and folders go out in one list; fileType tells them apart, '0' for a backup and '1' for a
 * folder.
 */
const fileRow = ({ id, name, by, at, machine, images }: Backup) => ({
  fileId: id,
  fileName: name,
  fileType: '0',
  createPerson: by.name,
  createTime: toMinute(at),
  macType: sheetTypeOf(machine),
  isImg: images ? 1 : 0,
});
const folderRow = ({ id, name, by, at }: Folder) => ({
  fileId: id,
  fileName: name,
  fileType: '1',
  createPerson: by,
  createTime: toMinute(at),
});

const ofMachine = (machineId: string) => (backup: Backup) => backup.machine.id === machineId;
/**
 * The filter keeps the order from newest, so pages run from the latest backup backwards. Without a
 * test, all backups pass.
 */
const backupsFor = ({ store }: Call, fits: (backup: Backup) => boolean = () => true) =>
  newest(backupDisk(store).backups).filter(fits).map(backupRow);

/** Who has kept how many, or of which machine; the one with the newest first. */
function categories<T extends { id: string; name: string }, Row>(
  { store }: Call,
  of: (backup: Backup) => T,
  row: (of: T, more: { recentUploadTime: string; processFileQty: number }) => Row,
) {
  // A map keeps its keys in the order they were first set. As the backups come newest first, the
  // groups stand in the order of their newest: backups of A, B, A give A with two, then B with
  // one.
  const all = new Map<string, Backup[]>();
  for (const backup of newest(backupDisk(store).backups)) {
    const { id } = of(backup);
    all.set(id, [...(all.get(id) ?? []), backup]);
  }
  // A group exists only once a backup is in it, so the first entry is there, and it is the newest.
  return [...all.values()].map((backups) =>
    row(of(backups[0]!), { recentUploadTime: toMinute(backups[0]!.at), processFileQty: backups.length }),
  );
}
const uploaders = (call: Call) =>
  categories(
    call,
    ({ by }) => by,
    ({ id: personId, name: names }, more) => ({ names, personId, ...more }),
  );
const machines = (call: Call) =>
  categories(
    call,
    ({ machine }) => machine,
    ({ id: deviceId, name: deviceName }, more) => ({ deviceId, deviceName, ...more }),
  );

/** A folder with all that lies in it, however deep. */
function below(all: Folder[], id: string): Set<string> {
  // Goes down folder by folder, and ends only because no folder lies within itself; move keeps it
  // so. With c in b and b in a, asking for a gives a, b and c.
  const inside = all.filter(({ parent }) => parent === id).flatMap((folder) => [...below(all, folder.id)]);
  return new Set([id, ...inside]);
}

/** What lies in a folder; what is searched for is found below it, too. */
function filesIn({ store, need, params }: Call) {
  const { folders, backups } = backupDisk(store);
  const folder = need('pid');
  const { searchContent: wanted } = params;
  // Without a search only the folder itself counts, so what lies deeper stays hidden.
  const where = wanted ? below(folders, folder) : new Set([folder]);
  return [
    ...folders.filter(({ parent, name }) => where.has(parent) && (!wanted || name.includes(wanted))).map(folderRow),
    ...newest(backups)
      .filter((one) => where.has(one.folder) && (!wanted || one.name.includes(wanted)))
      .map(fileRow),
  ];
}

function remove({ store, need }: Call) {
  const disk = backupDisk(store);
  const ids = need('fileId').split(',');
  // Ids of folders and of backups may come mixed. A backup's id has nothing below it and yields
  // just itself, so one set serves both lists.
  const gone = new Set(ids.flatMap((id) => [...below(disk.folders, id)]));
  disk.folders = disk.folders.filter(({ id }) => !gone.has(id));
  // A backup goes if it was named itself or if its folder goes, at any depth; none is left
  // pointing to a deleted folder.
  disk.backups = disk.backups.filter(({ id, folder }) => !gone.has(id) && !gone.has(folder));
}

function move({ store, need }: Call) {
  const { folders, backups } = backupDisk(store);
  const to = need('dirId');
  for (const id of need('preFileId').split(',')) {
    const folder = folders.find((one) => one.id === id);
    // The set from below includes the folder itself, so moving it into itself is refused as well.
    // Each id is checked against the parents as the ids before it have left them.
    if (folder && below(folders, id).has(to)) refuse('不能移动到自身或其子文件夹');
    if (folder) folder.parent = to;
    for (const backup of backups) if (backup.id === id) backup.folder = to;
  }
}

/**
 * The ids are compared as one text, so the same ids in another order do not count as the same.
 */
const sameFor = ({ store, params }: Call) =>
  backupDisk(store).backups.filter(
    ({ products, moulds, machines: all }) =>
      products === (params.productIds ?? '') && moulds === (params.moldIds ?? '') && all === (params.machineIds ?? ''),
  );

function keep({ store, plant, user, need, params }: Call) {
  const disk = backupDisk(store);
  const machine = plant.machines.find(({ id }) => id === need('submitDeviceId')) ?? refuse('设备不存在');
  const type = need('macType');
  // Backups and new folders draw their numbers from one counter and differ in the letter: after 11
  // things made, a backup becomes U12 and a folder would become N12. The backup joins the disk
  // only at the end, so parameters that fail to parse add nothing.
  const backup: Backup = {
    id: `U${++disk.made}`,
    name: need('fileName'),
    folder: need('folderId'),
    machine,
    by: user,
    at: store.clock.now(),
    images: keysOf(params.newImages),
    products: params.productId ?? '',
    moulds: params.moldId ?? '',
    machines: params.deviceId ?? '',
    sheet: sheetWith(sheetOf(store, machine), type, JSON.parse(need('params'))),
  };
  need('isPublic');
  // Covering takes the old backup away and adds the new one under an id of its own; the old id is
  // then no longer found. The old one is removed only if ifCover is '1'.
  if (need('ifCover') === '1') disk.backups = disk.backups.filter(({ id }) => id !== need('backupId'));
  disk.backups.push(backup);
}

/** Whether it was kept of this task, or for all that this task is made with. */
function isFor(task: Task, { task: own, products, moulds, machines: all }: Backup) {
  // A backup kept of a task fits that task alone, whatever its lists of ids say.
  if (own) return own === task;
  // A list without ids sets no limit. 'a,b' holds for b but not for c, nor for a task without a
  // mould, whose id counts as empty.
  const holds = (ids: string, id = '') => !ids || ids.split(',').includes(id);
  return holds(products, task.product.id) && holds(moulds, task.mould?.id) && holds(all, task.machine.id);
}

/** Why the system recommends what it recommends for a task. */
function explain(call: Call) {
  const { no, plan, product, cycle, startedAt } = taskOf(call);
  const figures = { avgCycle: cycle.toFixed(1), standCycle: String(product.cycle), planNo: plan.no, taskNo: no };
  // Both rows carry the same figures and date of the task; only the kind, the bad rate and the
  // quantity differ, and those are fixed.
  return [
    { ...figures, fileType: 'best', badRate: '0.4', workNum: '5200', backupDate: toMinute(startedAt) },
    { ...figures, fileType: 'recent', badRate: '0.9', workNum: '100', backupDate: toMinute(startedAt) },
  ];
}

export default [
  get('v2/GET/getRecentlyUploadedProcessFile', (call) => {
    const { deviceId, pageIndex } = call.params;
    // Passing undefined brings in the default test of backupsFor, so without a deviceId the
    // backups of all machines are listed.
    return new Page(backupsFor(call, deviceId === undefined ? undefined : ofMachine(deviceId)), pageIndex);
  }),
  get(
    'v2/GET/getPersonProcessFile',
    (call) =>
      new Page(
        backupsFor(call, ({ by }) => by.id === call.need('personId')),
        call.params.pageIndex,
      ),
  ),
  get('v2/GET/getSmartClassification', (call) => ({
    uploadPerson: uploaders(call).slice(0, 4),
    deviceName: machines(call).slice(0, 4),
  })),
  get('v2/GET/getAllUploadCategories', uploaders),
  get('v2/GET/getAllDeviceNameCategories', machines),

  get('v2/GET/getProcessDiskFile', (call) => new Page(filesIn(call), call.need('pageIndex'))),
  get('v2/GET/getProcessDiskFolder', ({ store, need }) =>
    backupDisk(store)
      .folders.filter(({ parent }) => parent === need('pid'))
      .map(({ id, name, at }) => ({ folderId: id, folderName: name, createTime: toMinute(at) })),
  ),
  post('v2/POST/addProcessCloudDiskFolder', ({ store, user, need }) => {
    const disk = backupDisk(store);
    const [name, parent] = [need('folderName'), need('pid')];
    // A name has to be unique only within its parent; other folders may use it again.
    if (disk.folders.some((one) => one.parent === parent && one.name === name)) refuse('文件夹已存在');
    disk.folders.push({ id: `N${++disk.made}`, name, parent, by: user.name, at: store.clock.now() });
  }),
  post('v2/POST/renameProcessFileName', ({ store, need }) => {
    const { folders, backups } = backupDisk(store);
    // One search covers folders and backups, and the object found is the one on the disk, so
    // setting its name is enough.
    const file = [...folders, ...backups].find(({ id }) => id === need('fileId')) ?? refuse('文件不存在');
    file.name = need('newName');
  }),
  post('v2/POST/deleteProcessDiskFiles', remove),
  post('v2/POST/batchMoveProcessDiskFiles', move),

  get('v2/GET/checkProcessFile', (call) => {
    const same = sameFor(call);
    // With several matches the first in the disk's order gives the id, and isMoreThenOne tells
    // that there are others.
    return { isRepeat: same.length ? 1 : 0, isMoreThenOne: same.length > 1 ? 1 : 0, backupId: same[0]?.id };
  }),
  post('v2/POST/submitProcessBackup', keep),

  get('v2/GET/getProcessParametersForTask', (call) => {
    const task = taskOf(call);
    // The recommended one stands at the top, before the kept ones from new to old.
    const data = [recommendedFor(task), ...backupsFor(call, (backup) => isFor(task, backup))];
    return new Answer({ data, code: undefined }); // nor does a server say one here
  }),
  get('v2/GET/getSystemParamExplain', explain),
];
