/*
 * Lists the sub-plans of a plan and deletes the ticked ones together after a confirmation. What is
 * ticked is always matched against the rows now loaded, and the result the page closes with tells
 * its opener whether any sub-plans are left.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { PlanListEntity } from '@/entity/plan/PlanListEntity';
import { PlanApi } from '@/network/api/PlanApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { chosenOnes, Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { planDeleted } from '@/router/PlanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The plans that a plan is made of: those that the user ticks are deleted. */
export class DeleteBomPlanOrderController extends ListController<PlanListEntity, { planId: string | null }> {
  readonly title = S.loaded.delete_subplanned_doc;
  private readonly planId = this.getArgOrParams('planId') ?? null;
  override readonly ticks = new Ticks<PlanListEntity>(this, ({ planId }) => planId);
  readonly lists = new RecordLists<PlanListEntity>(this, () => this.send(PlanApi.subPlanList(this.planId)));

  readonly remove: Action = {
    text: S.loaded.delete,
    refusal: () => !this.chosen.length && S.loaded.please_select_the_data_to_be_manipulated,
    run: () => this.deleteChosen(),
  };

  get plans() {
    // Before the first read there may be no list, which counts as no plans.
    return this.lists.get('')?.rows ?? [];
  }

  /** A plan that is gone may still be ticked. */
  private get chosen() {
    return this.plans.filter(this.ticks.has);
  }

  private async deleteChosen() {
    // Taken once, because the getter works it out anew each time: the question, the request and
    // the final count must all mean the same plans, even if ticks change during the waits.
    const { chosen } = this;
    const title = chosenOnes(chosen.map(({ name, productName }) => productName ?? name));
    if (!(await DvDialog.showConfirmDialog(S.loaded.delete_chosen_sub_plans_hint, { title }))) return undefined;
    const response = await this.send(PlanApi.deleteSubPlan(this.planId, chosen.map(({ planId }) => planId).join()));
    // On failure the response is handed back and the page isn't closed here.
    if (response.code !== '1') return response;
    DvToast.showSuccess(S.loaded.delete_success);
    // Deleting 3 of 3 closes with planDeleted, 2 of 3 with true.
    return void this.route.close(chosen.length === this.plans.length ? planDeleted : true);
  }
}
