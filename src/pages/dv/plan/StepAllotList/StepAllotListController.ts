import type { AllottedStepEntity } from '@/entity/plan/StepPlanEntities';
import { StepPlanApi } from '@/network/api/StepPlanApi';
import { LookUps } from '@/page_kit/LookUps';
import { goPlanAddAllotAssemblyPage, goPlanAllotDetailAssemblyPage } from '@/router/PlanOrderRoute';
import { AllotListController } from '../AllotList/AllotListController';

/** In assembly plants each work centre has its share of a plan. */
export class StepAllotListController extends AllotListController<{ planId: string | null }, AllottedStepEntity> {
  private readonly lookUps = new LookUps();
  private readonly planId = this.getArgOrParams('planId') ?? null;
  private shares: AllottedStepEntity[] = [];

  readonly refresh = () =>
    this.lookUps.ask('shares', this.send(StepPlanApi.getProcessTaskByPlanId(this.planId)), (shares) => {
      this.shares = shares;
      this.isRead = true;
      this.count = shares.length;
      this.leaf(Math.max(0, Math.min(this.shown, this.count - 1)));
    });

  leaf(place: number) {
    this.shown = place;
    this.allotted = this.shares[place] ?? null;
    this.update();
  }

  protected goDetail({ processTaskId }: AllottedStepEntity) {
    return goPlanAllotDetailAssemblyPage(processTaskId);
  }
  protected goAllot({ processTaskId }: AllottedStepEntity) {
    return goPlanAddAllotAssemblyPage({ processTaskId, isOneWorkCenter: this.count < 2 });
  }
}
