/*
 * Plans a product and splits its work into steps, one for each work centre of the chosen route. A
 * new route clears the steps and reads its work centres; their answer builds the steps, suggests a
 * line for the one shown and works out the end times. A new quantity only works out the end times
 * again. Submitting checks the form and the chosen lines before the values are collected and sent.
 */
import { StepTaskApi } from '@/network/api/StepTaskApi';
import type { Action } from '@/page_kit/action/Action';
import { CustomColumns } from '@/page_kit/form/CustomColumns';
import { FormController } from '@/page_kit/form/FormController';
import { mayUse } from '@/page_kit/task/mayUse';
import { planNumberRow } from '@/page_kit/task/planNumberRow';
import { S } from '@/resources/S';
import { edit, gap, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { plannedProduct } from '../taskSteps/plannedProduct';
import { Steps } from '../taskSteps/Steps';
import { assyStep, type AssyStep } from './assyStep';

/** Plans a product of an assembly plant, and gives the work of each work centre to a production line. */
export class AssyAddTaskController extends FormController {
  readonly title = S.loaded.add_task_label;
  /**
   * The callbacks speak of steps, which is set only after this field, so they must not be called
   * while the plan is being built.
   */
  private readonly plan = plannedProduct(this, {
    keys: { product: ['partId', 'productName'], quantity: 'qty', route: 'processRouteId' },
    material: { color: ['', 'productColor'], spec: 'spec' },
    hasSteps: () => this.steps.all.length > 0,
    onRoute: (id) => this.readSteps(id),
    onQuantity: () => this.reckon(),
  });
  /** The route whose work centres have been read. */
  private knownRoute: string | null = null;
  private readonly steps: Steps<AssyStep> = new Steps<AssyStep>('', {
    // A line is suggested for a step when it comes into view, not for all of them in advance.
    onChange: () => this.steps.shown?.readLine(),
    // Holds the form back as long as the work centres of the chosen route have not arrived. If the
    // route is 'B' while only those of 'A' are known, the hint to choose a route is given.
    check: () => this.knownRoute !== this.plan.routeId && S.loaded.public_choose_hint(S.loaded.process_route),
    send: (steps) => ({ processList: JSON.stringify(steps) }),
  });
  /**
   * Stands in for a step as long as there is none, so that the rows for times and note have
   * something to show. It needs the plan, and therefore comes after it.
   */
  private readonly noStep = assyStep(this, this.plan);

  readonly form = {
    no: planNumberRow(this, { key: 'planNo' }),
    product: this.plan.rows.product,
    quantity: this.plan.rows.quantity,
    route: this.plan.rows.route,
    steps: this.steps.row,
    gap: { ...gap(), hidden: () => Boolean(this.steps.shown) },
    times: this.steps.further(this, ({ rows }) => [rows.start, rows.end], this.noStep),
    urgent: switcher(S.loaded.is_purge_label, { key: 'urgent' }),
    order: edit(S.loaded.order_number, { key: 'orderNo' }),
    customer: this.plan.rows.customer,
    color: this.plan.rows.color,
    spec: this.plan.rows.spec,
    note: this.steps.further(this, ({ rows }) => [rows.note], this.noStep),
    customs: new CustomColumns(this, 'option'),
  };

  readonly actions: Action[] = [{ text: S.loaded.renovate_submit, closes: true, run: () => this.add() }];

  override onInit() {
    void this.form.customs.load();
  }

  private readSteps(routeId: string | null): void {
    // The old steps go before the new ones are asked for, or work centres of the former route
    // could be submitted with the new one. The question still under way is dropped for the same
    // reason.
    this.steps.set([]);
    this.knownRoute = null;
    this.questions.drop(this.steps);
    if (!routeId) return;
    void this.questions.ask(this.steps, StepTaskApi.getWorkCenterByTdDocId(routeId), (centres) => {
      this.knownRoute = routeId;
      this.steps.set(centres.map((centre) => assyStep(this, this.plan, centre)));
      // With a single work centre there is no position to tell, so the bar is taken away again.
      this.steps.row.bar = centres.length > 1 ? S.loaded.current_position_of_total_work_center : undefined;
      this.steps.shown?.readLine();
      this.reckon();
      this.update();
    });
  }
  private reckon() {
    // The quantity is shared by all steps, so a change of it concerns the end time of each, not
    // only of the one shown.
    for (const step of this.steps.all) step.readEnd();
  }

  private async add() {
    // A function, so that the lines are read only once isComplete has finished and not before.
    const lines = () => this.steps.all.map(({ rows }) => rows.line.value);
    if (!(await this.isComplete()) || !(await mayUse('line', lines()))) return undefined;
    const values = await this.collect();
    // If no values come back, nothing is sent and the action ends without a result.
    return values && this.send(StepTaskApi.assyAddProducePlanAndTask(values));
  }
}
