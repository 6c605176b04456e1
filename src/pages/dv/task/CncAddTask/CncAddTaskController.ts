/*
 * Runs the form that plans a product and splits the work into steps, each with its own machine,
 * quantity and times. Choosing a route fetches its procedures and makes a step of each; the
 * product, the quantity and the answers about machines then set off the reckoning of end times.
 * Changed times of a step come back through follow, which fits the times of the whole to the steps
 * and, where steps are chained, moves the next one along. Before anything is sent, the form must
 * be complete and the use of the machines permitted.
 */
import type { ProcedureListEntity } from '@/entity/task/ProcedureListEntity';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import type { Action } from '@/page_kit/action/Action';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import { FormController } from '@/page_kit/form/FormController';
import { mayUse } from '@/page_kit/task/mayUse';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { choiceOf, edit, gap, suggest, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { plannedProduct } from '../taskSteps/plannedProduct';
import { Steps } from '../taskSteps/Steps';
import { cncStep, type CncStep } from './cncStep';

/** Plans a product of a CNC plant, and gives each step of it to a machine. */
export class CncAddTaskController extends FormController {
  readonly title = S.loaded.add_task_label;
  /** The plant lets each step begin when the one before it is done. */
  private isChained = false;

  private readonly plan = plannedProduct(this, {
    keys: { product: 'productId', quantity: 'planCount', route: 'workRouterId' },
    material: { color: ['productColorId', 'productColorName'], spec: 'specModel', materialNo: 'materialNo' },
    isFilterBom: true,
    canDoWithoutRoute: true,
    // An arrow, because hasNoSteps is a field set up further down and does not exist yet when the
    // plan is built.
    hasSteps: () => !this.hasNoSteps(),
    onProduct: () => this.reckon(),
    onRoute: (id) => this.readSteps(id),
    onQuantity: () => this.spread(),
  });
  private readonly times = taskTimes(this, {
    start: { key: 'planStartTime' },
    end: { key: 'planEndTime' },
    // The whole has nothing to reckon from; its times are taken from the steps in span.
    reckonedFrom: () => undefined,
  });
  private readonly steps: Steps<CncStep> = new Steps<CncStep>(S.loaded.procedure, {
    key: 'workOrderData',
    bar: S.loaded.current_position_of_total_work_order,
    make: () => this.newStep(),
    // With a route chosen the steps are those of the route, so the list counts as full.
    isFull: () => Boolean(this.plan.routeId),
    check: (steps) => !steps.length && this.whyNoSteps(),
    onChange: () => this.span(),
  });
  private readonly hasNoSteps = () => !this.steps.all.length;

  /**
   * The answer about the plan number also decides isChained: only a taskTimeSet of '3' chains the
   * steps, and until it arrives they count as independent.
   */
  readonly form = {
    no: planNumberRow(this, { key: 'planNo', onAnswer: ({ taskTimeSet }) => (this.isChained = taskTimeSet === '3') }),
    product: this.plan.rows.product,
    quantity: this.plan.rows.quantity,
    route: this.plan.rows.route,
    gap: gap(),
    start: this.times.start,
    end: this.times.end,
    order: edit(S.loaded.order_number, { key: 'orderNo' }),
    customer: this.plan.rows.customer,
    color: this.plan.rows.color,
    spec: this.plan.rows.spec,
    materialNo: this.plan.rows.materialNo,
    materialName: this.plan.rows.materialName,
    note: edit(S.loaded.remarks, { key: 'planNote', multiline: true }),
    customs: new CustomColumns(this, 'custom'),
    steps: this.steps.row,
    gapBelow: gap(),
    stepTimes: this.steps.further(this, ({ rows }) => [rows.start, rows.end]),
    urgent: switcher(S.loaded.is_purge_label, { key: 'urgent', hidden: this.hasNoSteps }),
    stepWork: this.steps.further(this, ({ rows }) => [rows.program, rows.note]),
  };

  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, closes: true, run: () => this.add() }];

  override onInit() {
    void this.form.customs.load();
  }

  private newStep(procedure?: ProcedureListEntity): CncStep {
    // Both callbacks refer to step, which has no value until cncStep has returned, so they are for
    // later calls only.
    const step: CncStep = cncStep(this, {
      plan: this.plan,
      procedure,
      // Looked up at each call, because the neighbours change when the steps are replaced. The
      // first step has none before it and so no earliest time.
      earliest: () => (this.isChained ? this.steps.around(step).before?.rows.end.value : undefined),
      onTimes: (isEndNew) => this.follow(step, isEndNew),
    });
    return step;
  }
  private whyNoSteps() {
    const { please_add, procedure, work_router_get_work_order_failed_hint } = S.loaded;
    // With a route, it was the route that brought no steps; without one, the user has yet to add
    // them.
    return this.plan.routeId ? work_router_get_work_order_failed_hint : phrase(please_add, procedure);
  }

  private readSteps(routeId: string | null): void {
    this.steps.set([]);
    // Stands before the return below: clearing the route asks nothing new, so a question still
    // open for the former route has to be given up here.
    this.questions.drop(this.steps);
    if (!routeId) return;
    void this.questions.ask(this.steps, StepTaskApi.getProcedureList(routeId), (procedures) => {
      this.steps.set(procedures.map((procedure) => this.newStep(procedure)));
      // Machines come first, since an end time is reckoned with the machine; reckon then runs once
      // they have all been asked for.
      const machines = this.steps.all.map((step) => step.readMachine());
      void this.questions.after(machines, () => this.reckon());
      this.update();
    });
  }

  /**
   * A new total replaces what each step was assigned: when the plan goes to 500 pieces, every step
   * takes 500, even one the user had set lower.
   */
  private spread(): void {
    for (const step of this.steps.all) step.takeAll();
    this.reckon();
  }
  private reckon() {
    const { all } = this.steps;
    // Of chained steps only the first is reckoned here; its new end reaches the others one by one
    // through follow.
    for (const step of this.isChained ? all.slice(0, 1) : all) step.readEnd();
  }
  /** The whole begins with its first step and ends with its last. */
  private span(): void {
    const { start, end, keepOrder } = this.times;
    // The times are sorted as text, which gives the right order only while they are all written
    // alike, with the largest unit first. Steps without a time are left out. Steps from 08:00 to
    // 10:00 and from 10:00 to 13:30 make a whole from 08:00 to 13:30.
    const moments = (name: 'start' | 'end') => this.steps.all.flatMap(({ rows }) => rows[name].value?.name ?? []).sort();
    suggest(start, choiceOf(moments('start')[0]) ?? start.value);
    suggest(end, choiceOf(moments('end').at(-1)) ?? end.value);
    keepOrder();
  }
  /**
   * The whole is fitted again at each call, but the next step moves only if steps are chained and
   * this end is new. That step then starts where this one ends and reads its own end, which can
   * lead back here for the step after it, until there is none left.
   */
  private follow(step: CncStep, isEndNew: boolean) {
    this.span();
    const { after } = this.steps.around(step);
    if (!this.isChained || !after || !isEndNew) return;
    suggest(after.rows.start, step.rows.end.value);
    after.readEnd();
  }

  private async add() {
    // A function, so that the machines are read once isComplete has finished; the rows could
    // change while it is awaited.
    const machines = () => this.steps.all.map(({ rows }) => rows.machine.value);
    if (!(await this.isComplete()) || !(await mayUse('machine', machines()))) return undefined;
    const values = await this.collect();
    return values && this.send(StepTaskApi.cncAddTask(values));
  }
}
