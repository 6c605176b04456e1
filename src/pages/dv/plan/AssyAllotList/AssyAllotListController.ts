/*
 * Shows a plan's shares, one work centre at a time. A refresh reads all of them at once, so
 * leafing only picks another from the list in memory and needs no request. The details and the
 * allotment open by the process task of the share that shows.
 */
import type { AllotAssemblyEntity } from '@/entity/plan/AssyPlanEntities';
import { AssyPlanApi } from '@/network/api/AssyPlanApi';
import { LookUps } from '@/page_kit/LookUps';
import { goPlanAddAllotAssemblyPage, goPlanAllotDetailAssemblyPage } from '@/router/PlanOrderRoute';
import { AllotListController } from '../AllotList/AllotListController';

/** In assembly plants each work centre has its share of a plan. */
export class AssyAllotListController extends AllotListController<{ planId: string | null }, AllotAssemblyEntity> {
  private readonly lookUps = new LookUps();
  private readonly planId = this.getArgOrParams('planId') ?? null;
  private shares: AllotAssemblyEntity[] = [];

  readonly refresh = () =>
    this.lookUps.ask('shares', this.send(AssyPlanApi.getProcessTaskByPlanId(this.planId)), (shares) => {
      this.shares = shares;
      this.isRead = true;
      this.count = shares.length;
      // Keeps the place within the new list: at place 2, with two shares left, it becomes 1. With
      // none left it becomes 0, and leaf() sets allotted to null.
      this.leaf(Math.max(0, Math.min(this.shown, this.count - 1)));
    });

  leaf(place: number) {
    this.shown = place;
    this.allotted = this.shares[place] ?? null;
    this.update();
  }

  protected goDetail({ processTaskId }: AllotAssemblyEntity) {
    return goPlanAllotDetailAssemblyPage(processTaskId);
  }
  protected goAllot({ processTaskId }: AllotAssemblyEntity) {
    // True for a single share, and for none.
    return goPlanAddAllotAssemblyPage({ processTaskId, isOneWorkCenter: this.count < 2 });
  }
}
