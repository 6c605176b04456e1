import { day, toMinute } from './Clock';
import { readMachine, type Sheet, sheetOf, sheetTypeOf } from './craftSheets';
import { dice } from './dice';
import type { Machine } from './Machine';
import { kept, type Store } from './Store';
import type { Task } from './Task';

const root = '0';

/** The parameters of a machine, as somebody has kept them. */
export interface Backup {
  id: string;
  name: string;
  folder: string;
  machine: Machine;
  by: { id: string; name: string };
  at: number;
  /** What it was kept of, where a task says it: else it has a sheet of its own. */
  task?: Task;
  sheet?: Sheet;
  /** The keys of its pictures. */
  images: string;
  /** Ids with commas between, as forms send them. */
  products: string;
  moulds: string;
  machines: string;
}

export interface Folder {
  id: string;
  name: string;
  parent: string;
  by: string;
  at: number;
}

const idOf = ({ no }: Task, n: number) => `B${no}-${n}`;

/** What was kept while a machine made a task. */
function backupsOf(task: Task, folders: Folder[]): Backup[] {
  const { no, machine, mould, product, operator: by, startedAt = 0 } = task;
  const { whole, chance, pick } = dice('parameters', no);
  return Array.from({ length: whole(1, 4) }, (_, i) => {
    const n = i + 1;
    return {
      id: idOf(task, n),
      name: product.names.backup(product.name, machine.name, n),
      folder: chance(0.3) ? root : pick(folders).id,
      machine,
      by,
      at: startedAt + (n * day) / 12,
      task,
      images: n === 1 ? 'drawn/gauge/200.png,drawn/thermometer-lines/30.png' : '',
      products: product.id,
      moulds: mould?.id ?? '',
      machines: machine.id,
    };
  });
}

/** The disk of a factory: folders, and what machines worked with. */
export const backupDisk = kept(({ plants, people, clock, names }) => {
  const folders = names.folders.flatMap(([name, ...inside], n): Folder[] => {
    const folder = { id: `F${n + 1}`, name: name!, parent: root, by: people[n]!.name, at: clock.today - (90 + n) * day };
    return [folder, ...inside.map((own, i) => ({ ...folder, id: `${folder.id}${i + 1}`, name: own, parent: folder.id }))];
  });
  const tasks = plants.IMM.tasks.filter(({ state }) => state > '1');
  return { folders, backups: tasks.flatMap((task) => backupsOf(task, folders)).filter(({ at }) => at <= clock.now()), made: 0 };
});

/** The latest first. */
export const newest = <T extends { at: number }>(all: T[]) => all.toSorted((a, b) => b.at - a.at);

/** What the system recommends for a task is no file of the disk. */
export const recommendedFor = (task: Task) => ({
  backupId: idOf(task, 0),
  fileName: task.product.names.recommended(task.product.name, task.machine.name),
  backupPerson: '',
  backupDate: toMinute(task.startedAt),
  productName: task.product.name,
  macType: sheetTypeOf(task.machine),
  isImg: false,
  isSystem: true,
  paramTime: toMinute(task.startedAt),
});

/** With which parameters a task was made, by the id of a backup. */
export function keptSheet(store: Store, id: string): Sheet | undefined {
  const backup = backupDisk(store).backups.find((one) => one.id === id);
  if (backup?.sheet) return { ...backup.sheet, imgs: backup.images };
  const [, no, n] = /^B(.+)-(\d+)$/.exec(id) ?? [];
  const task = backup?.task ?? (n === '0' ? store.plants.IMM.tasks.find((one) => one.no === no) : undefined);
  if (!task) return undefined;
  const sheet = structuredClone(n === '0' ? sheetOf(store, task.machine) : readMachine(store, task.machine, Number(n)));
  const { plan, product, totals, finished, cycle, startedAt } = task;
  Object.assign(sheet.otherInfo as object, {
    planNo: plan.no,
    taskNo: task.no,
    workNum: Math.ceil(finished / product.pieces),
    cycle: `${cycle.toFixed(1)}/${product.cycle}`,
    badRate: `${((totals.bad / (totals.made || 1)) * 100).toFixed(1)}%`,
    backupDate: toMinute(startedAt),
  });
  return { ...sheet, imgs: backup?.images ?? '' };
}

type Values = Record<string, Record<string, string>>;
interface Named {
  chName?: string;
  bigType?: string;
  value?: string;
}

/** A machine's sheet with the values that the app sends, which it names by group and name; the groups of a second unit end in _B. */
export function sheetWith(sheet: Sheet, type: string, params: unknown): Sheet {
  if (type === '4') return { ...sheet, dataList: params };
  const values = params as Values;
  const { Custom: own = {} } = values;
  const sections = Object.entries(structuredClone(sheet)).map(([name, section]) => {
    const unit = type === '3' ? (name.endsWith('_B') ? '_B' : '_A') : '';
    for (const cell of Object.values((section ?? {}) as Record<string, Named>)) {
      const value = cell?.chName && (values[`${cell.bigType}${unit}`] ?? values[`${cell.bigType}_A`])?.[cell.chName];
      if (value !== undefined && value !== '') cell.value = value;
    }
    return [name, section];
  });
  const customOptions = Object.entries(own).map(([title, value]) => ({ title, value, bigType: 'Custom' }));
  return { ...Object.fromEntries(sections), customOptions };
}
