import { DvToast } from '@/core_kit/DvToast';
import { flagOrFalse } from '@/core_kit/json/entity';
import type { ImmAllotPlanTaskEntity } from '@/entity/plan/ImmAllotPlanTaskEntity';
import { PlanApi } from '@/network/api/PlanApi';
import { renew } from '@/page_kit/action/Action';
import { S } from '@/resources/S';
import { goIMMAllotTaskPage, goIMMPlanDetailPage, type PlanAllotListArgs } from '@/router/PlanRoute';
import { AllotListController } from './AllotListController';

/** In moulding plants the parts of a plan are plans of their own. */
export class ImmAllotListController extends AllotListController<PlanAllotListArgs, ImmAllotPlanTaskEntity> {
  private readonly planId = this.getArgOrParams('planId') ?? null;
  protected override readonly hasPartPlans = this.getArgOrParams('isHasBOM', flagOrFalse) ?? false;
  /** The plan itself, or those of its parts. */
  private planIds = this.hasPartPlans ? [] : [this.planId];
  /** The plan whose card shows, also while the next one is on its way. */
  private shownId: string | null = null;

  readonly refresh = async () => {
    if (!this.planId) {
      DvToast.showNormal(S.loaded.plan_id_no_can_empty);
      return false;
    }
    let isKnown = true;
    if (this.hasPartPlans) {
      isKnown = await this.read('parts', PlanApi.subPlanList(this.planId), (plans) => {
        this.planIds = plans.map(({ planId }) => planId);
        this.count = this.planIds.length;
        this.shown = Math.max(0, Math.min(this.shown, this.count - 1));
      });
      if (isKnown && !this.count) Object.assign(this, { allotted: null, isRead: true }); // there are none, or they are gone
      this.update();
    }
    return (await this.readAllotted()) && isKnown;
  };

  leaf(place: number) {
    this.shown = place;
    this.update();
    const showCard = (isRead: boolean) => {
      if (this.shown !== place) return isRead; // he has leafed on
      this.shown = Math.max(0, this.planIds.indexOf(this.shownId)); // the old place, if the part could not be read
      this.update();
      return isRead;
    };
    void renew(this, this.readAllotted().then(showCard)); // the card that shows is that of the part before
  }

  private async readAllotted() {
    const planId = this.planIds[this.shown];
    if (!planId) return true;
    return this.read('allotted', PlanApi.plannedDistribution(planId), (allotted) => {
      this.allotted = allotted;
      this.isRead = true;
      this.shownId = planId;
      this.update();
    });
  }

  protected goDetail({ plannedQuantity, distributableQuantity }: ImmAllotPlanTaskEntity) {
    return goIMMPlanDetailPage({
      planId: this.shownId,
      isHasBOM: false,
      isChangeProduct: Boolean(plannedQuantity) && plannedQuantity === distributableQuantity,
      isNoEditItem: false,
    });
  }
  protected goAllot({ planNo }: ImmAllotPlanTaskEntity, distributableQuantity: string) {
    return goIMMAllotTaskPage({ planId: this.shownId, planNo, distributableQuantity });
  }
}
