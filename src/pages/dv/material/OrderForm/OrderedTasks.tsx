import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { TaskModel } from '@/entity/task/TaskModel';
import type { ApiRequest } from '@/network/Api';
import { orNone } from '@/network/convert';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { goSelectTaskPage, type PushType } from '@/router/ChooseRoute';
import { type Choice, own, select, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { taskCount } from '../words';
import { OrderLines } from './OrderLines';

/** How much of a material a task needs or could give back, and how much the order is about. */
export interface OrderedMaterial {
  materialId: string | null;
  materialName: string | null;
  materialNo: string | null;
  unit: string | null;
  /** A task gives back each batch by itself. */
  batchNo?: string | null;
  open: string | null;
  quantity: string | null;
}
export interface OrderedTask {
  taskNo: string | null;
  productName: string | null;
  productNo: string | null;
  planNo: string | null;
  machineName: string | null;
  materials: OrderedMaterial[] | null;
}
export interface Line {
  task: OrderedTask;
  material: OrderedMaterial;
}

interface How<Task> {
  /** For what the tasks are chosen; nothing when that can't be said yet, of which the user was told. */
  purpose: () => PushType | undefined;
  ask: (numbers: string) => ApiRequest<Task[]>;
  /** Tasks without material can't be a part of the order. */
  dropsEmpty?: boolean;
  /** What is said before the two quantities. */
  openText: string;
  quantityText: string;
  /** The lines can stand by their materials, too. */
  canArrange?: boolean;
}

/** An order is about all that is open, until the user says otherwise. */
export function proposeAll(tasks: OrderedTask[] | null) {
  for (const { materials } of tasks ?? []) for (const material of materials ?? []) material.quantity ||= material.open;
}

/** What the user has said of a task that was a part of the order before: how much it needs of a material, or that it needs none. */
function keepChanges(tasks: OrderedTask[] | null, before: OrderedTask[]) {
  for (const task of tasks ?? []) {
    const known = before.find(({ taskNo }) => taskNo === task.taskNo)?.materials;
    if (!known) continue;
    task.materials = (task.materials ?? []).filter((material) => {
      const last = known.find(({ materialId, batchNo }) => materialId === material.materialId && batchNo === material.batchNo);
      if (last && last.quantity !== last.open) material.quantity = last.quantity;
      return last;
    });
  }
}

const copyOf = <Task extends OrderedTask>(task: Task): Task => ({
  ...task,
  materials: task.materials && task.materials.map((material) => ({ ...material })),
});

const valueOf = (tasks: { taskNo: string | null }[]): Choice => ({
  id: tasks.map(({ taskNo }) => taskNo).join(),
  name: tasks.length ? taskCount(tasks.length) : null,
});

/** The tasks of an order with their materials: two entries of its form. */
export class OrderedTasks<Task extends OrderedTask> {
  /** Undefined until the server was asked, null when it could not answer. */
  all?: Task[] | null;
  /** Those that showed last, with what was typed for them. */
  private before: Task[] = [];
  /** Those of the order as the server has it. What it asks for, the server counts as open no more: so nobody asks for their lines anew. */
  private stored: Task[] = [];
  /** The lines stand by their materials, not by their tasks. */
  isByMaterial = false;

  readonly row: SelectRow = select(S.loaded.remake_taskNo, () => this.choose(), {
    required: true,
    missing: S.loaded.please_choose_task_hint,
    onChange: () => this.ask(),
    isUnsettled: () => this.all === null,
  });
  /** Without them the order would lack what it is about. */
  readonly lines = own(() => <OrderLines tasks={this} />, { check: () => this.all === null && S.loaded.load_failed });

  constructor(
    readonly page: AskingPage,
    readonly how: How<Task>,
  ) {}

  /** Those of a record. */
  keep(tasks: Task[] | null) {
    this.stored = tasks ?? [];
    this.show(this.stored.map(copyOf));
  }
  private show(tasks: Task[]) {
    this.all = tasks;
    this.row.value = valueOf(tasks);
  }
  /** `stored` are those of the record, where they can be chosen again. */
  clear(stored: Task[] | null = null) {
    this.page.questions.drop(this);
    this.all = undefined;
    this.before = [];
    this.stored = stored ?? [];
    this.row.value = null;
  }

  private get numbers() {
    return this.row.value?.id?.split(',').filter(Boolean) ?? [];
  }

  private async choose() {
    const pushType = this.how.purpose();
    if (pushType === undefined) return undefined;
    const selectTaskNos = this.numbers.map((taskNo) => TaskModel.read({ taskNo }));
    const chosen = await goSelectTaskPage({ pushType, isMoreSelect: true, selectTaskNos });
    return chosen && valueOf(chosen);
  }

  /** Reads what the chosen tasks need. Back gives up the wait, and the lines offer another try. */
  readonly ask = async () => {
    const { page, how, numbers } = this;
    const shown = this.all ?? this.before;
    const stored = this.stored
      .filter(({ taskNo }) => numbers.includes(taskNo ?? ''))
      .map((task) => shown.find(({ taskNo }) => taskNo === task.taskNo) ?? copyOf(task));
    const others = numbers.filter((number) => !stored.some(({ taskNo }) => taskNo === number));
    this.before = this.all ?? this.before;
    this.all = stored.length && !others.length ? stored : undefined;
    page.questions.drop(this);
    page.update();
    if (!others.length) return;
    // Of tasks without material the server may say nothing, which is no failure.
    const request: ApiRequest<Task[] | null> = orNone(how.ask(others.join()));
    const take = (tasks: Task[] | null) => this.take(tasks, stored, others.length);
    const isAnswered = await untilBack(page.questions.askOnce(this, request, take, { otherwise: null }));
    if (isAnswered) return;
    page.questions.drop(this);
    this.all = null;
    page.update();
  };

  private take(tasks: Task[] | null, stored: Task[], wanted: number) {
    this.all = tasks && [...stored, ...tasks];
    keepChanges(tasks, this.before);
    proposeAll(tasks);
    if (tasks && this.how.dropsEmpty) {
      this.row.value = valueOf(this.all!);
      const left = wanted - tasks.length;
      if (left > 0) DvToast.showNormal(S.loaded.no_material_info_notice_text.replace('%s', String(left)));
    }
    this.page.update();
  }

  /** The lines of each task, or of each material. */
  get groups(): Line[][] {
    const groups = new Map<unknown, Line[]>();
    for (const task of this.all ?? []) {
      for (const material of task.materials ?? []) {
        const key = this.isByMaterial ? material.materialId : task;
        groups.set(key, [...(groups.get(key) ?? []), { task, material }]);
      }
    }
    return [...groups.values()];
  }

  remove({ task, material }: Line) {
    task.materials = task.materials!.filter((other) => other !== material);
    if (!task.materials.length) this.show(this.all!.filter((other) => other !== task));
    this.page.update();
  }
}
