/*
 * Leafs through the steps of a plan, or of the plans of its parts, and shows how the current one
 * is allotted. `refresh` reads the steps and hands over to `leaf`, which sets the step shown and,
 * in a CNC plant, has its tasks read if they are missing. The tasks are kept on the step itself,
 * so leafing back needs no second reading until a refresh replaces the steps.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { AllottedStepEntity } from '@/entity/plan/StepPlanEntities';
import { BomPlanApi, StepPlanApi } from '@/network/api/StepPlanApi';
import { S } from '@/resources/S';
import { goPlanStepPage, goStepAllotPage } from '@/router/PlanRoute';
import { AllotListController } from '../AllotList/AllotListController';

/** In CNC and assembly plants each step of a plan, or of the plans of its parts, is given to machines by itself. */
export class StepAllotListController extends AllotListController<{ planId: string | null }, AllottedStepEntity> {
  private readonly planId = this.getArgOrParams('planId') ?? null;
  /**
   * The name of the route tells the two uses apart and so picks the API below; renaming the route
   * would change that.
   */
  protected override readonly hasPartPlans = this.route.name.startsWith('/CncBom');
  override readonly bar = AccountUtils.isCncMode()
    ? S.loaded.current_position_of_total_work_order
    : S.loaded.current_position_of_total_child_product;
  private steps: AllottedStepEntity[] = [];

  readonly refresh = async () => {
    const { getSteps } = this.hasPartPlans ? BomPlanApi : StepPlanApi;
    const isKnown = await this.read('steps', getSteps(this.planId), (steps) => {
      this.steps = steps;
      this.count = steps.length;
    });
    // The list may have become shorter: place 3 with two steps left becomes place 1. With no steps
    // the inner result is -1, which is raised to 0, and `leaf` then shows null.
    if (isKnown) this.leaf(Math.max(0, Math.min(this.shown, this.count - 1)));
    return isKnown;
  };

  leaf(place: number) {
    const step = this.steps[place] ?? null;
    this.shown = place;
    this.allotted = step;
    // Put back to true, since a failed reading of another step's tasks may have left it false.
    this.isRead = true;
    this.update();
    // An empty list counts as read; only a step without any list is asked for.
    if (step && !step.taskList && AccountUtils.isCncMode()) void this.readTasks(step);
  }

  private async readTasks(step: AllottedStepEntity) {
    // The tasks go to the step they were asked for, so they are kept even if another one is shown
    // by the time they arrive.
    const isKnown = await this.read('tasks', StepPlanApi.getProcessToTaskList(step.processTaskId), (tasks) => {
      step.taskList = tasks;
    });
    if (this.allotted !== step) return; // the user has leafed on
    this.isRead = isKnown;
    this.update();
  }

  protected goDetail({ processTaskId }: AllottedStepEntity) {
    return goPlanStepPage(processTaskId);
  }
  protected goAllot({ processTaskId }: AllottedStepEntity) {
    // With a single step the flag is true, which lets an assembly plant change the quantity on the
    // next page.
    return goStepAllotPage({ processTaskId, isOneWorkCenter: this.count < 2 });
  }
}
